namespace Zererizoz.Client;

// The panel at the right, with a control for each parameter of the shown model's animator.
public sealed partial class CharacterMonitor
{
    [Child("Canvas/AnimatorParameterPanel")] SceneObject parameterPanel;
    [Child("Canvas/AnimatorParameterPanel/Parameters")] SceneObject parameterList;
    [Child("Canvas/AnimatorParameterPanel/Title/Button")] SceneObject parameterListFoldout;

    /// <summary>In the panel's order.</summary>
    readonly List<CharacterMonitorParameterControl> parameterControls = [];

    /// <summary>The keys A to J work the first ten controls.</summary>
    protected override void Frame()
    {
        if (modelAnimator == null) return;
        for (var key = Key.A; key <= Key.J && key - Key.A < parameterControls.Count; key++)
            if (App.Input.IsPressed(key)) parameterControls[key - Key.A].InvokeParameter();
    }

    void ShowParameters()
    {
        if (modelAnimator == null) return;
        ClearParameters();
        parameterPanel.Active = true;
        var template = App.Resources.Load<SceneObject>("CharacterMonitor/ParameterAttribute");
        foreach (var parameter in modelAnimator.Parameters.Where(parameter => parameter.Name != "wepon")) AddControl(template, parameter);
        Config.SetCharacterMonitorFont();
        parameterList.Rectangle.ArrangeNow();
    }

    void AddControl(SceneObject template, AnimatorParameter parameter)
    {
        // A control finds its children when it wakes, which it wouldn't in a folded panel.
        var control = template.Copy(parameterPanel).Get<CharacterMonitorParameterControl>();
        control.Object.SetParent(parameterList, keepPlacement: false);
        control.Name = $"Parameter:{parameter.Name}:{parameter.Kind}";
        control.Initialize((char)('A' + parameterControls.Count), parameter);
        control.OnValueChangedFloat.On(this, (name, value) => Animate(animator => animator.Set(name, value)));
        control.OnValueChangedInt.On(this, (name, value) => Animate(animator => animator.Set(name, value)));
        control.OnValueChangedBool.On(this, (name, value) => Animate(animator => animator.Set(name, value)));
        control.OnActivatedTrigger.On(this, name => Animate(animator => animator.Fire(name)));
        parameterControls.Add(control);
    }

    void ClearParameters()
    {
        parameterList.DestroyChildren();
        parameterControls.Clear();
        parameterPanel.Active = false;
    }
}
