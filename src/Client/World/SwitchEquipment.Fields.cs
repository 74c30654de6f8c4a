using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Dresses a hero model: gear parts with their enchant levels, costume and mount.</summary>
public partial class SwitchEquipment : Behaviour
{
    public SceneObject m_objHead;
    public SceneObject m_objArm;
    public SceneObject m_objBody;
    public SceneObject m_objFoot;
    public SceneObject m_objWeapon;
    public SceneObject m_objShield;
    public SceneObject m_objHat;
    public SceneObject m_objWear;
    public SceneObject m_objBroom;
    public SceneObject m_objHeadMesh;
    public SceneObject m_objArmMesh;
    public SceneObject m_objBodyMesh;
    public SceneObject m_objFootMesh;
    public SceneObject m_objWeaponMesh;
    public SceneObject m_objShieldMesh;
    public SceneObject m_objHatMesh;
    public SceneObject m_objWearMesh;
    public SceneObject m_trnfChar;
    public SceneObject m_trnfBroom;
    public SceneObject m_trnfWeponbox1;
    public SceneObject m_trnfWeponbox2;
    public int m_nCharIdx;
    public int m_nWeaponIdx;
    public string m_sLayerName;
    public int m_nCostumeId;
    public int m_nMountTierId;
    public bool m_bVisibleWeapon;
    public bool m_bVisibleShield;
}
