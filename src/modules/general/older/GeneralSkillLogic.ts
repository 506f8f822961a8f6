/*
 * Shows a general's skill at its present level with the price of the next one, and asks the server
 * to raise it. init keeps a copy of the skill and draws it; the button sends the general and the
 * chosen kind of card, but changes nothing on the screen itself. The new level comes with the
 * answer, is written into the copy and drawn by the same method as before, so texts and price move
 * together.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { UIView } from '@/core/common/UIView';
import { CommonConfig } from '@/core/config/CommonConfig';
import { Button, Label, ref, ToggleGroup } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { SkillRow } from '@/static_data/SkillJson';
import { StaticData } from '@/static_data/StaticData';
import { fillSkillText } from '@/utils/fillSkillText';
import { getText } from '@/utils/getText';
import { inShort } from '@/utils/inShort';

/** The row of a skill with the level to which a general has brought it. */
export interface LearntSkill extends SkillRow {
  skill_level: number;
}

const SUPER_CARD = CommonConfig.COMMON_SKILL_BOOK_ID;

/** Raises the skill of a general; the older overview opens it. */
export class GeneralSkillLogic extends UIView {
  private _name = ref(Label, 'container/name');
  private _desc = ref(Label, 'container/desc');
  private _currentLevel = ref(Label, 'container/current_level');
  private _currentDesc = ref(Label, 'container/current_desc');
  private _eachDesc = ref(Label, 'container/each_level_desc');
  private _tenDesc = ref(Label, 'container/ten_level_desc');
  private _book = ref(Label, 'container/normal_skill_book');
  private _ownText = ref(Label, 'container/normal_book_text');
  private _commonText = ref(Label, 'container/super_book_text');
  private _btnDoUpSkill = ref(Button, 'container/btnDoUpSkill');
  private _tcSkillCardType = ref(ToggleGroup, 'container/tcSkillCardType');

  private _generalId = 0;
  private _skill: LearntSkill | null = null;

  /** Whether the player pays with the cards that serve every skill. */
  get isSpec(): boolean {
    // The second toggle stands for these cards; if there is none, the skill's own cards are used.
    return this._tcSkillCardType.toggles[1]?.isChecked ?? false;
  }

  override init(generalId: number, skill: LearntSkill): void {
    this._generalId = generalId;
    // A copy, since later answers write the new level into it and the caller's object must stay as
    // it was.
    this._skill = { ...skill };
    this._showSkill();
  }

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP, this._onSkillLevelUpNetworkCallback);
  }

  private _showSkill(): void {
    const { _skill: skill } = this;
    if (!skill) {
      return;
    }
    const { skillCard, skillUpgrade, skillUpgradeCost } = StaticData.instance;
    const { skill_level: level } = skill;
    const upgrade = skillUpgrade.getItemById(skill.ident);
    // The upgrade's text is filled in three times with this, for the present level, for 1 and for
    // 10.
    const textAt = (text: string, at: number) =>
      fillSkillText(text, at, upgrade?.Effect, true, false, true);
    this._name.text = skill.name;
    this._desc.text = textAt(skill.tooltip, level);
    this._currentLevel.text = getText('5536', level);
    this._currentDesc.text = textAt(upgrade?.toolTip ?? '', level);
    this._eachDesc.text = textAt(upgrade?.toolTip ?? '', 1);
    this._tenDesc.text = textAt(upgrade?.toolTip ?? '', 10);
    this._book.text = skillCard.getItemById(upgrade?.type ?? 0)?.name ?? '';
    // The price belongs to the level to be reached: at level 4 it is looked up for 5. Without an
    // upgrade row the card id is 0.
    this._showCost(upgrade?.type ?? 0, skillUpgradeCost.getCostByLevel(level + 1));
  }

  /** Shows the price of the next level; empty at the highest one. */
  private _showCost(card: number, cost: number): void {
    const { material } = Account.get().role;
    // A cost of 0 gives -/- for both kinds of card, and the button below goes grey.
    const countOf = (id: number) =>
      cost ? `${inShort(material.getSkillCountById(id))}/${cost}` : '-/-';
    this._ownText.text = countOf(card);
    this._commonText.text = countOf(SUPER_CARD);
    this._btnDoUpSkill.interactable = cost > 0;
  }

  onDoUpSkill(): void {
    ask(
      Protocol.C_2_S_GENERAL_SKILL_LEVEL_UP,
      {
        general_id: this._generalId,
        is_spec: this.isSpec ? 1 : 0,
      },
      Protocol.S_2_C_GENERAL_SKILL_LEVEL_UP,
    );
  }

  private _onSkillLevelUpNetworkCallback({
    general_id,
    skill_level,
  }: Answers['S_2_C_GENERAL_SKILL_LEVEL_UP']): void {
    // Answers about other generals are left alone, as is one that comes before init.
    if (general_id === this._generalId && this._skill) {
      this._skill.skill_level = skill_level;
      this._showSkill();
    }
  }
}
