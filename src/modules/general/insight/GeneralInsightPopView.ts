/*
 * Shows the step from one general to his next quality, with old and new values, skill, weapon and
 * the foods it takes, and sends the request to take it. The server's info fills `_resInfo`, and
 * `_updateUI` redraws from that and from `_curGeneralId`. The arrows move `_curGeneralId` along
 * the chain of `nextId` as a preview, while `_initGeneralId` stays with the general for whom food
 * is given. When the server confirms the step, he hops up the stairs and the view closes.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { isServing } from '@/core/common/goods';
import { triumph } from '@/core/common/triumph';
import { UIView } from '@/core/common/UIView';
import { writeText } from '@/core/common/writeText';
import { EventEnum } from '@/core/enum/EventEnum';
import type { InsightStyleEnum } from '@/core/enum/GeneralEnum';
import { SUPREMACY_FUNTION_TYPE as Gate } from '@/core/enum/SupremacyEnum';
import { QUALITY_TYPE, REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { ease, instantiate, Label, Node, prefabRef, ref, Sprite, tween } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { qualityAfter } from '@/rules/insight';
import type { GeneralData } from '@/static_data/GeneralData';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { InsightConfig, type InsightFood } from '@/static_data/InsightConfig';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, QUALITY_INK, QUALITY_LIGHT } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { GeneralListPanel } from '../com/GeneralListPanel';
import { GeneralInsightCostBtnItem } from './GeneralInsightCostBtnItem';
import { GeneralInsightCostCountItem } from './GeneralInsightCostCountItem';
import { hopAlong } from './hopAlong';
import { StandingGeneral } from './StandingGeneral';
import { START, SUMMIT, stairPlace } from './stairPlaces';

/**
 * Each name is both a field of the static row and the end of a label's name, as in `old_leader`
 * and `new_leader`, so an addition needs both.
 */
const ATTRIBUTES = [
  'intellect',
  'intellectIncrease',
  'leader',
  'leaderIncrease',
  'strength',
  'strengthIncrease',
  'soldierNum',
] as const;

const { QUALITY_2, QUALITY_3, QUALITY_5, QUALITY_6 } = QUALITY_TYPE;
/** Features that must be open for a quality. */
const GATES: Partial<Record<number, Gate>> = {
  [QUALITY_2]: Gate.INSIGHT_BLUE,
  [QUALITY_3]: Gate.INSIGHT_GREEN,
  [QUALITY_5]: Gate.INSIGHT_RED,
  [QUALITY_6]: Gate.INSIGHT_PURPLE,
};
/** The lord's level from which generals reach quality 3. */
const LEVEL_FOR_3 = 130;
/** Initial scale of a risen general, and the seconds for which he is shown. */
const GROWN = 1.08;
const RESULT_TIME = 0.9;

/** The way of a general to his next quality: a stair for each food that insight takes. */
export class GeneralInsightPopView extends UIView {
  _countPrefab = prefabRef();
  _buttonPrefab = prefabRef();

  private _stage = ref(Node, 'stage');
  private _headNode = ref(Node, 'stage/headNode');
  private _headNode2 = ref(Node, 'stage/headNode2');
  private _start = ref(StandingGeneral, 'stage/start/person');
  private _summit = ref(StandingGeneral, 'stage/summit/person');
  private _attrsNode = ref(Node, 'stage/attrsNode');
  private _material = ref(Node, 'stage/material');
  private _insightBtn = ref(Node, 'stage/insight_btn');
  private _preBtn = ref(Node, 'stage/preBtn');
  private _nextBtn = ref(Node, 'stage/nextBtn');
  private _skillIcon = ref(Sprite, 'stage/skillIcon');
  private _skillName = ref(Label, 'stage/skillName');
  private _skillDesc = ref(Label, 'stage/skillDesc');
  private _name1 = ref(Label, 'stage/name1');
  private _name2 = ref(Label, 'stage/name2');
  private _exWeaponIcon = ref(Node, 'stage/exWeaponIcon');
  private _weaponIcon = ref(Sprite, 'stage/exWeaponIcon/weaponIcon');

  /** Id of the general for whom the screen was opened. */
  private _initGeneralId = 0;
  /** Id of the general at the start of the shown step. */
  private _curGeneralId = 0;
  /**
   * What the server says of stock and feeding, kept under `<food>_num` and `<food>_exp`. It is
   * null until the first answer, and later answers about single foods are written into it.
   */
  private _resInfo: Answers['S_2_C_GENERAL_EPIPHANY_INFO'] | null = null;
  private _nextSkillId = 0;
  /** The level at which the player reads it. */
  private _skillLevel = 1;
  /** A food of which there is too little, 0 for none. */
  private _emptyResType = 0;
  /**
   * Stairs and buttons that are off the stage at the moment, kept for the next redraw.
   */
  private readonly _countPool: Node[] = [];
  private readonly _buttonPool: Node[] = [];

  /**
   * Has to run before `start`, which already asks the server about this id.
   */
  override init({ id }: GeneralData): void {
    this._initGeneralId = id;
    this._curGeneralId = id;
  }

  override start(): void {
    super.start();
    // Stays hidden until the info has come, so that no empty step is seen.
    this._stage.active = false;
    this.hear(Protocol.S_2_C_GENERAL_EPIPHANY_INFO, this._onLoadInsightInfoNetback);
    this.hear(Protocol.S_2_C_GENERAL_EAT_FOOD, this._onEatFoodNetback);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD, this._onOutFoodNetback);
    this.hear(Protocol.S_2_C_GENERAL_EPIPHANY, this._onInsight);
    this.on(EventEnum.HIT_TANK_LEAVE, this._refeshResInfo);
    this._refeshResInfo();
  }

  /** The player may have been to where there is more food. */
  override onRestart(): void {
    this._refeshResInfo();
  }

  override onDestroy(): void {
    super.onDestroy();
    // Pooled nodes have no parent, so they do not go down with the view's tree and must be
    // destroyed one by one.
    for (const node of [...this._countPool, ...this._buttonPool]) {
      node.destroy();
    }
  }

  // Messages of the server

  private _refeshResInfo(): void {
    this.watch(Protocol.C_2_S_GENERAL_EPIPHANY_INFO, {
      general_id: this._initGeneralId,
    });
  }

  private _onLoadInsightInfoNetback(info: Answers['S_2_C_GENERAL_EPIPHANY_INFO']): void {
    // Answers about another general are dropped, as they would put his food on these stairs.
    if (info.general_id === this._initGeneralId) {
      this._resInfo = info;
      this._stage.active = true;
      this._updateUI();
    }
  }

  private _onEatFoodNetback(answer: Answers['S_2_C_GENERAL_EAT_FOOD']): void {
    this._setFood(answer.style, answer.food_num, answer.food_exp);
  }

  private _onOutFoodNetback(answer: Answers['S_2_C_GENERAL_EXTRA_SPIT_OUT_FOOD']): void {
    // What was given back counts as nothing fed, and the answer brings the new stock.
    this._setFood(answer.style, answer.food_num, 0);
  }

  /**
   * Changes the kept info and redraws, without asking the server for the whole again. A style that
   * is not among the foods of the shown step is ignored.
   */
  private _setFood(wanted: InsightStyleEnum, stock: number, fed: number): void {
    const food = this._foods.find(({ style }) => style === wanted);
    if (food && this._resInfo) {
      this._resInfo[`${food.name}_num`] = stock;
      this._resInfo[`${food.name}_exp`] = fed;
      this._updateUI();
    }
  }

  /** The roster has him already. He climbs the stairs, and the window behind looks at him next. */
  private _onInsight({ rm_general_id, info }: Answers['S_2_C_GENERAL_EPIPHANY']): void {
    // Comes before the early return, so the new id is chosen even when there is no climb to show.
    GeneralListPanel.selGeneralId = info.id;
    // The climb makes sense only if the stage shows the general who has just been replaced;
    // otherwise the view simply closes.
    if (rm_general_id !== this._curGeneralId || !this._stage.active) {
      this.disposeSelf();
      return;
    }
    // Keeps the player from asking for the step again while the general is climbing.
    this._insightBtn.active = false;
    const { node: person } = this._start;
    const foods = this._foods;
    const stairs = foods.map((_, index) => stairPlace(index, foods.length));
    // Stairs are given in the stage's measure, the hops in that of the person, who stands at
    // START. With START at (100, 50), a stair at (160, 90) and his own y at 10, the hop goes to
    // (60, 50).
    const places = [...stairs, SUMMIT].map(({ x, y }) => {
      return { x: x - START.x, y: y - START.y + person.y };
    });
    hopAlong(person, places, () => this._rise());
  }

  private _rise(): void {
    const { node: person } = this._summit;
    // Read before he is enlarged, since the tween has to bring him back to this size.
    const size = person.scaleX;
    const body = person.find('body');
    if (body) {
      triumph(body, getText('joy.insight'));
    }
    person.scale = size * GROWN;
    tween(person).to(0.26, { scale: size }, ease.sineOut).start();
    // Leaves time for the 0.26 seconds of the tween and a short look at him.
    this.scheduleOnce(() => this.disposeSelf(), RESULT_TIME);
  }

  // The step that is shown

  private get _generalJson(): GeneralRow | null {
    return StaticData.instance.general.getGeneralById(this._curGeneralId);
  }

  private get _nextJson(): GeneralRow | null {
    return StaticData.instance.general.getGeneralById(this._generalJson?.nextId ?? 0);
  }

  /**
   * Worked out from the shown step at each call, so it follows the arrows. Without a row there are
   * no foods.
   */
  private get _foods(): InsightFood[] {
    return this._generalJson ? InsightConfig.getInsightConfig(this._generalJson) : [];
  }

  /** Whether the step can be taken, which has to start at the general himself. */
  private _canInsight(): boolean {
    const row = this._generalJson;
    // A preview begins at a later form, which fails here unless the player has that one too.
    const owned = Account.get().role.general.getGeneralById(this._curGeneralId);
    if (!row || !owned) {
      return false;
    }
    // The roster and the static table have to agree on his quality, and there must be a form to go
    // on to.
    return owned.quality_type > 0 && owned.quality_type === row.qualityType && row.nextId > 0;
  }

  /**
   * Redraws the whole step. Without a row or a next one it leaves the screen as it is.
   */
  private _updateUI(): void {
    const [row, next] = [this._generalJson, this._nextJson];
    if (!row || !next) {
      return;
    }
    // With this status set, a preview that would lead above quality 5 falls back to the general's
    // own step. The second call cannot fall back again, because the two ids are equal by then.
    const isBarred = Account.get().role.purpleGeneralStatus !== 0 && next.qualityType > QUALITY_5;
    if (isBarred && this._curGeneralId !== this._initGeneralId) {
      this._curGeneralId = this._initGeneralId;
      this._updateUI();
      return;
    }
    showHead(this._headNode, row);
    showHead(this._headNode2, next);
    this._start.show(picturePath(row.icon));
    this._summit.show(picturePath(next.icon));
    this._updateAttrs(row, next);
    this._updateQuality(row, next);
    this._updateMyCostItems();
  }

  private _updateAttrs(row: GeneralRow, next: GeneralRow): void {
    // Looks one form further than the summit. In a chain A, B, C the step from A to B can go on,
    // and the step from B to C cannot.
    this._nextBtn.active = next.nextId > 0;
    this._preBtn.active = this._curGeneralId !== this._initGeneralId;
    this._updateWeapon(next);
    for (const attribute of ATTRIBUTES) {
      writeText(this._attrsNode, `old_${attribute}`, row[attribute]);
      writeText(this._attrsNode, `new_${attribute}`, next[attribute]);
    }
    // Kept for `_describeSkill`, which also runs when only the level changes, so it must be set
    // before the call below.
    this._nextSkillId = next.skillId;
    const { skill } = StaticData.instance;
    this._skillName.text = skill.getSkillNameById(next.skillId);
    this._describeSkill();
    const icon = skill.getItemById(next.skillId)?.icon;
    showAsyncImage(this._skillIcon, picturePath(icon));
  }

  /** Shows the general's exclusive weapon, if he has one. */
  private _updateWeapon({ ident, qualityType }: GeneralRow): void {
    const { exclusiveWeapon, exclusiveWeaponDrawing } = StaticData.instance;
    const drawingId = exclusiveWeapon.getWeaponByGid(ident)?.drawingId ?? 0;
    const drawing = exclusiveWeaponDrawing.getItemById(drawingId);
    // The icon needs both a summit of at least quality 6 and a drawing to show.
    this._exWeaponIcon.active = qualityType >= QUALITY_6 && drawing !== null;
    showAsyncImage(this._weaponIcon, picturePath(drawing?.icon));
  }

  private _updateQuality(row: GeneralRow, next: GeneralRow): void {
    const { types } = StaticData.instance;
    // Index 0 is the start and 1 the summit; both loops below rely on this order.
    const qualities = [row.qualityType, next.qualityType];
    for (const [index, label] of [this._name1, this._name2].entries()) {
      // Both labels carry the present name and differ only in colour.
      label.text = row.name;
      label.node.color = QUALITY_INK[qualities[index]];
    }
    for (const [index, place] of ['start', 'summit'].entries()) {
      const quality = qualities[index];
      writeText(this._stage, `title/${place}`, types.getQualityName(quality), QUALITY_INK[quality]);
      const rim = this._stage.find(`${place}/rim`);
      if (rim) {
        rim.color = QUALITY_LIGHT[quality];
      }
    }
    const glory = this._stage.find('glory');
    if (glory) {
      glory.color = QUALITY_LIGHT[next.qualityType];
    }
  }

  private _updateMyCostItems(): void {
    this._insightBtn.active = false;
    // The old stairs go back to the pool first, so that the loop below can take them again.
    this._clearFoods();
    this._emptyResType = 0;
    const info = this._resInfo;
    const foods = this._foods;
    foods.forEach((food, index) => {
      const stock = info?.[`${food.name}_num`] ?? 0;
      const fed = info?.[`${food.name}_exp`] ?? 0;
      // The amount that he has already eaten is not required again.
      const amount = fed === food.cost ? fed : stock;
      // At a cost of 100, fed 100 with none in stock is enough, and fed 0 with 40 in stock is
      // short. If several foods are short, the last one is remembered.
      if (amount < food.cost) {
        this._emptyResType = food.cost_type;
      }
      const stair = this._countPool.pop() ?? instantiate(this._countPrefab);
      // Lower stairs stand before the higher ones.
      this._material.addChild(stair, -index);
      const item = stair.getComponent(GeneralInsightCostCountItem);
      item?.init(food, amount);
      item?.settle(stairPlace(index, foods.length));
      // Food can be given only to the general himself, so the stairs of a preview carry no
      // buttons.
      if (this._curGeneralId === this._initGeneralId) {
        const button = this._buttonPool.pop() ?? instantiate(this._buttonPrefab);
        stair.find('offering')?.addChild(button);
        button.getComponent(GeneralInsightCostBtnItem)?.init(food, fed, this._initGeneralId, stock);
      }
    });
    this._insightBtn.active = this._canInsight();
  }

  private _clearFoods(): void {
    // Loops over copies, since taking a child away changes the list. Buttons come off before their
    // stair is pooled, or a stair used again in a preview would still offer one.
    for (const stair of [...this._material.children]) {
      for (const button of [...(stair.find('offering')?.children ?? [])]) {
        button.removeFromParent();
        this._buttonPool.push(button);
      }
      stair.removeFromParent();
      this._countPool.push(stair);
    }
  }

  // Buttons

  _nextGeneralClickEvent(): void {
    this._curGeneralId = this._generalJson?.nextId ?? this._curGeneralId;
    this._updateUI();
  }

  /**
   * Rows point only forwards, so the way back is found by walking from the first general until a
   * row leads to the shown one. In a chain A, B, C with C shown, that is B. If no row leads there,
   * nothing changes.
   */
  _preGeneralClickEvent(): void {
    const { general } = StaticData.instance;
    let row = general.getGeneralById(this._initGeneralId);
    while (row && row.nextId !== this._curGeneralId) {
      row = general.getGeneralById(row.nextId);
    }
    if (row) {
      this._curGeneralId = row.ident;
      this._updateUI();
    }
  }

  /**
   * Goes through the conditions in turn and stops at the first that fails; only after the last
   * does it ask the player.
   */
  _insightClickEvent(): void {
    const row = this._generalJson;
    if (!row || !this._canInsight()) {
      return;
    }
    const { level, supremacy } = Account.get().role;
    const quality = qualityAfter(row.qualityType);
    if (isServing(row.nextId)) {
      warn('general.insight.served', row.name, StaticData.instance.types.getQualityName(quality));
      return;
    }
    // A lord of level 129 is turned away from quality 3, one of level 130 is not.
    if (quality === QUALITY_3 && level < LEVEL_FOR_3) {
      warn('general.insight.tip.2');
      return;
    }
    const gate = GATES[quality];
    // Compared with undefined, so that a quality without an entry, such as 4, passes, while a gate
    // with the value 0 would still count.
    if (gate !== undefined && !supremacy.isFunctionOpen(gate)) {
      return;
    }
    // Set by the last redraw. The player is shown ways to the missing food, and no request goes
    // out.
    if (this._emptyResType > 0) {
      UIManager.instance.open(ViewModule.RES_WAY_VIEW, this._emptyResType);
      return;
    }
    const { types } = StaticData.instance;
    // Colour first, then name. The question therefore gets five values: the general's name and
    // such a pair for the old and the new quality.
    const wordsOf = (one: number) => [types.getQualityHtmlColor(one), types.getQualityName(one)];
    const question = StringUtil.format(
      getText('general.inslight.comfirmMsgBox'),
      row.name,
      ...wordsOf(row.qualityType),
      ...wordsOf(quality),
    );
    MessageBox.Show(question, '', () => this.upgradeComfirm());
  }

  /**
   * Only sends the request; the change on screen begins in `_onInsight`.
   */
  upgradeComfirm(): void {
    ask(
      Protocol.C_2_S_GENERAL_EPIPHANY,
      { general_id: this._curGeneralId },
      Protocol.S_2_C_GENERAL_EPIPHANY,
    );
  }

  /**
   * The level comes as text from the button and stays chosen when the player turns to another
   * step.
   */
  onSkill(_event: unknown, level: string): void {
    this._skillLevel = Number(level);
    this._describeSkill();
  }

  private _describeSkill(): void {
    const { skill } = StaticData.instance;
    this._skillDesc.text = skill.getSkillDescById(this._nextSkillId, this._skillLevel);
  }

  /** Shows where the drawing of the weapon is found. */
  onWeapon(): void {
    UIManager.instance.open(ViewModule.RES_WAY_VIEW, REWARD_GOODS_TYPE.EX_DRAWING);
  }
}

/**
 * Changes nothing unless both the picture and the frame are there, so a head is never half
 * updated.
 */
function showHead(head: Node, { icon, qualityType }: GeneralRow): void {
  const picture = head.find('iconSp')?.getComponent(Sprite);
  const frame = head.find('qualitySp')?.getComponent(KitSprite);
  if (picture && frame) {
    showAsyncImage(picture, picturePath(icon));
    frame.part = `ui/kit/cells/${qualityType}`;
  }
}
