namespace Zererizoz.Client;

sealed class LevelUpSkillHandler(GameUIController ui)
    : ReplyHandler<LevelUpSkillResponseBody>(ui.ResponseLevelUpSkill, refused: Toasts((101, "A22_TXT_039")));

sealed class EquipSkillHandler(GameUIController ui) : ReplyHandler<EquipSkillResponseBody>(ui.ResponseEquipSkill);
