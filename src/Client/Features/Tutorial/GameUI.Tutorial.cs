namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CheckTutorial() => NotBuilt();
    public void CloseCallPopup(SceneObject trnfCallPopup) => NotBuilt();
    public void CloseQuestTutorial() => NotBuilt();
    public int GetSkillRequireLevel(int nSkillIndex) => NotBuilt<int>();
    public void OnCloseCharacterPopup() => NotBuilt();
    public void OpenQuestTutorial() => NotBuilt();
    public void OpenSkillTutorial(bool isOverlap) => NotBuilt();
    public void OpenTutorial() => NotBuilt();
    public void TutorialSelectConstellation() => NotBuilt();
}
