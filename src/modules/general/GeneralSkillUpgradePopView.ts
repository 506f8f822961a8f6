/*
 * Lets the player spend cards on the next level of a general's skill. init hands over the general,
 * start wires the events and draws everything, and an upgrade event replaces the general and draws
 * again. _updateTitles writes the texts and ends in _updateSkillCardNum, which also runs alone for
 * material changes and stores the counts in _cards. The tap handler decides from that stored
 * state, so it must be refreshed whenever a count or the level changes.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { SWEEP_POP_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Label, Node, RichText, ref, Sprite, ToggleGroup } from '@/engine';
import { Protocol } from '@/network/protocol/Protocol';
import type { GeneralData } from '@/static_data/GeneralData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { KitButton } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';
import { warn } from '@/utils/warn';

/** Cards that the player has, and those that the next level costs. */
interface Cards {
  own: number;
  common: number;
  /**
   * Compared with one of the two counts, never with their sum.
   */
  cost: number;
}

/** Raises a general's skill, with cards of its own kind or with those that serve every skill. */
export class GeneralSkillUpgradePopView extends UIView {
  private _nameLb = ref(Label, 'skillNode/nameLb');
  private _descLb = ref(Label, 'skillNode/descLb');
  private _spSkill = ref(Sprite, 'skillNode/spSkill');
  private _curLvlLb = ref(Label, 'skillNode/layout/layout1/curLvlLb');
  private _curtDescLb = ref(Label, 'skillNode/layout/layout1/curtDescLb');
  private _eachDescLb = ref(Label, 'skillNode/layout/layout2/eachDescLb');
  private _tenDescLb = ref(Label, 'skillNode/layout/layout3/tenDescLb');
  private _switch = ref(ToggleGroup, 'skillNode/switch');
  private _norTitleLb = ref(Label, 'skillNode/norTitleLb');
  private _norCostLb = ref(RichText, 'skillNode/norCostLb');
  private _comCostLb = ref(RichText, 'skillNode/comCostLb');
  private _spItem0 = ref(Sprite, 'skillNode/spItem0');
  private _spItem1 = ref(Sprite, 'skillNode/spItem1');
  private _upgradeBtn = ref(Node, 'skillNode/upgradeBtn');

  private _general: GeneralData | null = null;
  /** None at the highest level. */
  private _cards: Cards | null = null;

  override init(general: GeneralData): void {
    this._general = general;
  }

  override start(): void {
    super.start();
    this.on(EventEnum.GENERAL_SKILL_UPGRADE, this._onUpgrade);
    this.hear(Protocol.S_2_C_BATTLE_DROPED_STATE, () => this._updateSkillCardNum());
    this.on(EventEnum.MATERIAL_UPDATE, () => this.soon(this._updateSkillCardNum));
    // The button answers at the highest level, too, where it is switched off.
    this._upgradeBtn.on('touch-end', this._upgradeClickEvent, this);
    // The count of the skill's own cards is also a link to where they are won.
    this._norCostLb.node.on('touch-end', this._findCards, this);
    this._updateTitles();
  }

  onShow(): void {
    if (this._general) {
      const { id, skill_id } = this._general;
      // No level is passed, so the info view falls back to the one its owner has in the roster.
      UIManager.instance.open(ViewModule.GENERAL_SKILL_INFO_VIEW, { skill_id }, id);
    }
  }

  private _onUpgrade(general: GeneralData): void {
    this._general = general;
    this._updateTitles();
  }

  private _updateTitles(): void {
    const { skill, skillCard } = StaticData.instance;
    const { skill_id = 0, skill_level: level = 0 } = this._general ?? {};
    const row = skill.getSkillById(skill_id);
    const upgrade = this._upgradeRow;
    const { general: roster } = Account.get().role;
    // One formula feeds three labels: for a skill at 7 it is called with 7, with 1, and with 7
    // plus the isTen flag.
    const grown = (at: number, isTen = false) =>
      roster.computeSkillAttr(upgrade?.toolTip ?? '', at, upgrade?.Effect, true, isTen);
    this._nameLb.text = row?.name ?? '';
    this._descLb.text = skill.getSkillDescById(skill_id, level);
    this._curLvlLb.text = getText('skill.upgrade.text2', level);
    this._curtDescLb.text = grown(level);
    this._eachDescLb.text = grown(1);
    this._tenDescLb.text = grown(level, true);
    this._norTitleLb.text = skillCard.getItemById(upgrade?.type ?? 0)?.name ?? '';
    showAsyncImage(this._spSkill, picturePath(row?.icon));
    this._updateSkillCardNum();
  }

  private _updateSkillCardNum(): void {
    const { skillCard, skillUpgradeCost } = StaticData.instance;
    const { material } = Account.get().role;
    const ownCard = this._upgradeRow?.type ?? 0;
    const commonCard = CommonConfig.COMMON_SKILL_BOOK_ID;
    // The price is looked up under the level to be reached: a skill at 4 asks for the cost of 5.
    const cost = skillUpgradeCost.getCostByLevel((this._general?.skill_level ?? 0) + 1);
    const own = material.getSkillCountById(ownCard);
    const common = material.getSkillCountById(commonCard);
    this._cards = cost ? { own, common, cost } : null;
    // With 3 cards and a cost of 5 this reads 3/5. It makes sense only with a cost, so both
    // callers test that first.
    const count = (cards: number) =>
      `<color=#1A724C>${inShort(cards)}</><color=#150A06>/${cost}</>`;
    const none = '<color=#150A06>-/-</>';
    this._norCostLb.text = `<underline>${cost ? count(own) : none}</underline>`;
    this._comCostLb.text = cost ? count(common) : none;
    const button = this._upgradeBtn.getComponent(KitButton);
    if (button) {
      button.interactable = cost > 0;
    }
    // Order matters: the first picture is the skill's own card, the second the common one.
    const pictures = [ownCard, commonCard].map((id) =>
      picturePath(skillCard.getItemById(id)?.icon),
    );
    showAsyncImage(this._spItem0, pictures[0]);
    showAsyncImage(this._spItem1, pictures[1]);
  }

  private _upgradeClickEvent(): void {
    // Both are tested, since a cost can be found even with no general: the missing level counts as
    // 0 and the cost of level 1 is looked up.
    if (!this._cards || !this._general) {
      warn('skill.upgrade.text9');
      return;
    }
    const { own, common, cost } = this._cards;
    // The second toggle stands for common cards; if it is missing or unchecked, the skill's own
    // cards pay.
    const is_spec = this._switch.toggles[1]?.isChecked ? 1 : 0;
    // With 3 own cards, 8 common ones and a cost of 5, is_spec 0 opens the list of sources and 1
    // sends the request. A shortage of common cards opens the same list, that of the skill's own.
    if ((is_spec ? common : own) < cost) {
      this._findCards();
      return;
    }
    // The answer is not handled here; the view is drawn again on GENERAL_SKILL_UPGRADE.
    ask(
      Protocol.C_2_S_GENERAL_SKILL_LEVEL_UP,
      {
        general_id: this._general.id,
        is_spec,
      },
      Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP,
    );
  }

  /** Shows where the skill's own cards are won. */
  private _findCards(): void {
    const card = this._upgradeRow?.type;
    if (card) {
      UIManager.instance.open(ViewModule.GENERAL_SWEEP_VIEW, card, SWEEP_POP_TYPE.SKILL_BOOK_TYPE);
    }
  }

  private get _upgradeRow() {
    // Looked up on each use, so that it follows _general when an upgrade event replaces it.
    return StaticData.instance.skillUpgrade.getItemById(this._general?.skill_id ?? 0);
  }
}
