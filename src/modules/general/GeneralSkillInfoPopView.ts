/*
 * Shows a skill's name, icon, level and effect text, and leads to the upgrade window when the
 * skill belongs to the general with the given id. init stores what was asked for and start draws
 * it, so init has to come first. The owner is looked up in the roster anew by each method that
 * needs him, and an upgrade event for him draws the view again.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, RichText, ref, Sprite } from '@/engine';
import type { GeneralData } from '@/static_data/GeneralData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { levelText } from '@/utils/levelText';

/** Effects of a skill at its level. The player can raise it here for his own generals. */
export class GeneralSkillInfoPopView extends UIView {
  private _lbTitle = ref(Label, 'container/lbTitle');
  private _lbLevel = ref(Label, 'container/lbLevel');
  private _spIcon = ref(Sprite, 'container/spIcon');
  private _rtNode = ref(RichText, 'container/sv/view/content/rtNode');
  private _btnUpgrade = ref(Node, 'container/btnUpgrade');

  private _skillId = 0;
  private _skillLevel?: number;
  private _generalId = 0;

  override init(skill: { skill_id: number; skill_lvl?: number }, generalId: number): void {
    this._skillId = skill.skill_id;
    this._skillLevel = skill.skill_lvl;
    this._generalId = generalId;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.GENERAL_SKILL_UPGRADE, ({ id, skill_level }) => {
      // Upgrades of other generals arrive here too and must not change the level shown.
      if (id === this._generalId) {
        this._skillLevel = skill_level;
        this._show();
      }
    });
    this._show();
  }

  onUpgrade(): void {
    // An id that the roster does not know gives no owner, and the tap then does nothing.
    const general = this._owner;
    if (general) {
      UIManager.instance.open(ViewModule.GENERAL_SKILL_UPGRADE_VIEW, general);
    }
  }

  private _show(): void {
    const { skill, skillUpgrade } = StaticData.instance;
    const owner = this._owner;
    const row = skill.getSkillById(this._skillId);
    // The caller's level wins, then the owner's, then 1: with none given, an owner at 4 shows 4,
    // and no owner shows 1.
    const level = this._skillLevel ?? owner?.skill_level ?? 1;
    this._lbTitle.text = row?.name ?? '';
    this._lbLevel.text = levelText(level);
    this._rtNode.text = skill.getSkillDescById(this._skillId, level);
    showAsyncImage(this._spIcon, picturePath(row?.icon));
    // The button needs both: the skill is the owner's own, and canUpLevel allows it. Without an
    // owner the comparison fails and the button stays hidden.
    const isHis = owner?.skill_id === this._skillId;
    this._btnUpgrade.active = isHis && skillUpgrade.canUpLevel(this._skillId);
  }

  private get _owner(): GeneralData | undefined {
    return Account.get().role.general.getGeneralById(this._generalId);
  }
}
