/*
 * Keeps the server's picture of the stage in _stageInfoData and draws header, banners, attributes
 * and both rows of posts from it. The entry answer replaces that object; later answers change
 * parts of it and redraw only what they touch. An entry that arrives while the tab is hidden is
 * stored and drawn by onTabShown. Requests go out from _levelUp and from the views opened on top,
 * and their results come back through the handlers registered in onLoad.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { shine } from '@/core/common/shine';
import { View } from '@/core/common/View';
import { writeText } from '@/core/common/writeText';
import { GeneralAppointStageEnum, GeneralPosTypeEnum } from '@/core/enum/GeneralEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import {
  cloneNode,
  instantiate,
  Label,
  Node,
  prefabRef,
  RichText,
  ref,
  ScrollView,
  WrapMode,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { LAST_STAGE_LEVEL, nextOpening } from '@/rules/appointmentStage';
import type { PointGeneralLvUpRow } from '@/static_data/PointGeneralLvUpJson';
import { StaticData } from '@/static_data/StaticData';
import { toInt } from '@/static_data/toInt';
import { KitButton, QUALITY_INK } from '@/theme';
import { getText } from '@/utils/getText';
import { inform } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { GeneralAppointPosView } from './GeneralAppointPosView';
import { GeneralAppointStageTopGeneralView } from './GeneralAppointStageTopGeneralView';
import { secondsOfRest } from './secondsOfRest';

type Stage = Answers['S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY'];

type Cell = Stage['inherit_cell'][number];

const { GENERAL, ADVISER } = GeneralPosTypeEnum;
/** Room for the posts of a row. */
const LIST_WIDTH = 854;
/**
 * TOP_GENERAL_POS needs an entry for each index below this number, as onLoad takes the height of
 * each banner from it.
 */
const MAX_TOP_GENERAL = 5;
/** The best generals hang in an arc. */
const TOP_GENERAL_POS = [-12, -3, 0, -3, -12];

const GREEN = '<color=#00ff18>{0}</c>';
const RED = '<color=#f14e3d>{0}</c>';
/**
 * The three places take the texts need1 to need3 in _drawHeader.
 */
const TIPS = '<color=#ffffb0>{0}</c><color=#9900ff>{1}</color><color=#ffffb0>{2}</c>';

/**
 * Attributes that the stage passes on, in the order of the texts "generalAppoint.attr1" and
 * following.
 */
const PROPERTIES = [
  'quality',
  'level',
  'reincarnation_times',
  'leader',
  'attack',
  'mental',
  'tavern_soldiers',
  'navl_lvl',
] as const;

/**
 * The appointment stage: the player's five best generals hand their strength down to those whom he seats on its posts,
 * and its own level strengthens the whole army.
 */
export class GeneralAppointStageView extends View {
  _preTopGeneralItem = prefabRef();
  _preOpenGeneralPos = prefabRef();
  _preWaitGeneralPos = prefabRef();
  _preLastGeneralPos = prefabRef();

  private _topNode = ref(Node, 'top');
  private _bottomNode = ref(Node, 'bottom');
  private _mainGeneralNode = ref(ScrollView, 'bottom/main_general/body');
  private _adviserGeneralNode = ref(ScrollView, 'bottom/adviser/body');
  private _closedHeader = ref(Node, 'header_1');
  private _openHeader = ref(Node, 'header_2');
  private _tips = ref(RichText, 'header_1/tips');
  private _level = ref(Label, 'header_2/stage/level');
  private _up = ref(KitButton, 'header_2/up');
  private _propertyItem = ref(Node, 'property_item');

  /**
   * Null until the first entry answer, so methods that read it must cope with that. _openPosts
   * hands out its cells themselves, not copies.
   */
  private _stageInfoData: Stage | null = null;
  /** New general whose arrival has not been played yet. */
  private _newcomerId = 0;

  override onLoad(): void {
    super.onLoad();
    // The banners are added in the order of their index because _draw finds them as children[pos];
    // another child before them would shift each general to the wrong place.
    for (let index = 0; index < MAX_TOP_GENERAL; index++) {
      const item = instantiate(this._preTopGeneralItem);
      item.y = TOP_GENERAL_POS[index];
      this._topNode.addChild(item);
    }
    for (const type of [GENERAL, ADVISER]) {
      const arrow = new SingleEffectNode();
      arrow.load(`${VexaPath.EFFECT_UI}QT_005`, true, WrapMode.Loop, false);
      this._rowOf(type).find('btn_qt005')?.addChild(arrow);
    }
    // Dull it still says what is missing.
    this._up.node.on('touch-end', this._levelUp, this);
    // The handlers stand before the request for the entry, so that its answer finds them.
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, this._onEntry);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP, this._onUp);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN, this._onDown);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE, this._onUpgrade);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD, this._onCooldown);
    this.watch(Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_ENTRY, {});
    // A rest runs out without a message from the server, so the arrows have to be checked again by
    // timer.
    this.schedule(this._pointAtFreePosts, 1);
  }

  /** Draws the changes that arrived while another tab was open. */
  override onTabShown(): void {
    this._draw();
  }

  // Messages of the server

  private _onEntry(stage: Stage): void {
    this._stageInfoData = stage;
    if (this.node.activeInScene) {
      this._draw();
    }
  }

  private _onUp({
    inherit_cell: cell,
    general_info,
  }: Answers['S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UP']): void {
    // Type and pos together name a cell, since both rows count their posts from 0. The new cell
    // takes the old one's place in the array, where _openPosts will find it.
    const cells = this._stageInfoData?.inherit_cell ?? [];
    const index = cells.findIndex(({ pos, type }) => pos === cell.pos && type === cell.type);
    if (index >= 0) {
      cells[index] = cell;
    }
    // Has to be set before the posts are drawn: _makePost compares it with the holder of each new
    // post.
    this._newcomerId = general_info.id;
    this._drawPosts(cell.type);
  }

  private _onDown(answer: Answers['S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_DOWN']): void {
    const { pos_type, pos, cd_time, old_general_id } = answer;
    const cell = this._stageInfoData?.inherit_cell.find(
      (one) => one.pos === pos && one.type === pos_type,
    );
    if (!cell) {
      return;
    }
    // The cell is changed in place. A general_id of 0 marks the post as empty, and cd_time keeps
    // it from counting as free until the rest is over.
    Object.assign(cell, { old_general_id, cd_time, general_id: 0 });
    this._drawPosts(pos_type);
  }

  private _onUpgrade({
    ret,
    level,
  }: Answers['S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE']): void {
    // The level in such an answer is ignored, so the stage keeps the one it has.
    if (ret === GeneralAppointStageEnum.ITEM_NOT_ENOUGH) {
      inform('generalAppoint.upgrade.material.notEnough');
      return;
    }
    if (this._stageInfoData) {
      this._stageInfoData.stage_lvl = level;
      this._drawHeader(this._stageInfoData);
      shine(this._level.node);
    }
  }

  private _onCooldown({
    pos_type,
    pos,
    cd_time,
  }: Answers['S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_CD']): void {
    // Only the one post is set up again, and its node stays; the row is not rebuilt. An answer for
    // a post that is not drawn changes nothing.
    const posts = this._listOf(pos_type).node.getComponentsInChildren(GeneralAppointPosView);
    const post = posts.find((one) => one.pos === pos);
    if (post?.generalCell) {
      post.generalCell.cd_time = cd_time;
      post.init(post.generalCell, this);
    }
  }

  // Drawing

  /** Data for the choice of a general. */
  get stageInfo(): Stage | null {
    return this._stageInfoData;
  }

  private _draw(): void {
    const stage = this._stageInfoData;
    if (!stage) {
      return;
    }
    this._drawHeader(stage);
    for (const { pos, general_id } of stage.base_general_cell) {
      this._topNode.children[pos]
        ?.getComponent(GeneralAppointStageTopGeneralView)
        ?.init(general_id);
    }
    this._drawProperties(stage);
    this._drawPosts(GENERAL);
    this._drawPosts(ADVISER);
  }

  /**
   * A level without a row, such as 0, means that the stage is still closed. At the last level the
   * next row is the present one, so the counts still have numbers to show. At stage level 4 the
   * figures of level 5 are asked for: with 1 of 2 purple generals the count reads 1/2 in red.
   */
  private _drawHeader({ stage_lvl, pur_gen_num }: Stage): void {
    const { pointGeneralLvUp: levels } = StaticData.instance;
    const row = levels.getItemById(stage_lvl);
    const next = levels.getItemById(Math.min(stage_lvl + 1, LAST_STAGE_LEVEL));
    this._closedHeader.active = !row;
    this._openHeader.active = row !== null;
    if (!row || !next) {
      const needs = [1, 2, 3].map((part) => getText(`generalAppoint.need${part}`));
      this._tips.text = StringUtil.format(TIPS, ...needs);
      return;
    }
    this._level.text = `Lv${stage_lvl}`;
    const isLast = stage_lvl >= LAST_STAGE_LEVEL;
    const levelText = isLast
      ? getText('horse.hint.text2')
      : getText('generalAppoint.nextLv1', next.cityLv);
    const hasEnough = pur_gen_num >= next.purpleNum;
    const isGrown = Account.get().role.level >= next.cityLv;
    this._write('attack', 'generalAppoint.allattack', ` +${row.effectAttack}%`);
    this._write('def', 'generalAppoint.alldefense', ` +${row.effectDefense}%`);
    const count = ` ${pur_gen_num}/${next.purpleNum}`;
    this._write('count', 'generalAppoint.purpleNum', count, hasEnough);
    this._write('level', 'generalAppoint.nextLv', ` ${levelText}`, isGrown);
    // Only the number of generals dulls the button. With enough of them but too low a lord it
    // looks ready, and _levelUp gives the refusal.
    this._up.interactable = hasEnough;
  }

  private _write(name: string, caption: string, value: string, isGood = true): void {
    const text = this._openHeader.find(name)?.getComponent(RichText);
    if (text) {
      text.text = getText(caption) + StringUtil.format(isGood ? GREEN : RED, value);
    }
  }

  private _drawProperties(stage: Stage): void {
    const { types } = StaticData.instance;
    const body = this._bottomNode.find('property/body');
    // Old rows go first, since this runs again whenever the tab is shown.
    for (const row of [...(body?.children ?? [])]) {
      row.destroy();
    }
    for (const [index, property] of PROPERTIES.entries()) {
      const row = cloneNode(this._propertyItem);
      // The texts count from 1: quality at index 0 takes attr1, navl_lvl at index 7 takes attr8.
      writeText(row, 'title', getText(`generalAppoint.attr${index + 1}`));
      if (property === 'quality') {
        const { quality } = stage;
        writeText(row, 'value', types.getQualityName(quality), QUALITY_INK[quality]);
      } else {
        writeText(row, 'value', stage[property]);
      }
      // Set on the copy, so that it shows even if the template is hidden.
      row.active = true;
      body?.addChild(row);
    }
  }

  /**
   * Rebuilds a whole row: open posts first, then what _makeEnd adds. It runs after each change of
   * a holder, so nodes of posts must not be kept across calls.
   */
  private _drawPosts(type: GeneralPosTypeEnum): void {
    const list = this._listOf(type);
    const posts = this._openPosts(type).map((cell) => this._makePost(cell));
    const row = [...posts, ...this._makeEnd(Account.get().role.level)];
    for (const former of [...(list.content?.children ?? [])]) {
      former.destroy();
    }
    for (const node of row) {
      list.content?.addChild(node);
    }
    // Few posts stand in the middle of the stage.
    list.node.width = Math.min(
      LIST_WIDTH,
      row.reduce((width, node) => width + node.width, 0),
    );
    list.scrollToLeft();
    this._pointAtFreePosts();
  }

  /**
   * Posts open by the lord's level, not by that of the stage. The static table counts pos from 1
   * and the server from 0, so post 1 of the table belongs to cell 0. A post for which the server
   * sent no cell drops out through the empty array.
   */
  private _openPosts(type: GeneralPosTypeEnum): Cell[] {
    const { level } = Account.get().role;
    const cells = this._stageInfoData?.inherit_cell.filter((cell) => cell.type === type) ?? [];
    return StaticData.instance.inheritActivation
      .generalPosConfig(type)
      .filter((post) => post.level <= level)
      .flatMap((post) => cells.find(({ pos }) => pos === post.pos - 1) ?? []);
  }

  /** A post is free again once it has rested. */
  private readonly _pointAtFreePosts = (): void => {
    for (const type of [GENERAL, ADVISER]) {
      const isFree = ({ general_id, cd_time }: Cell) => !general_id && !secondsOfRest(cd_time);
      // One free post is enough to show the arrow of its row; a row without open posts has none.
      this._rowOf(type).find('btn_qt005')!.active = this._openPosts(type).some(isFree);
    }
  };

  private _makePost(cell: Cell): Node {
    const node = instantiate(this._preOpenGeneralPos);
    // The post is set up in a later callback. By then another redraw may have destroyed the node,
    // hence the check of isValid.
    UpdateManager.instance.registerFrameUpdate(1, () => {
      const post = node.isValid && node.getComponent(GeneralAppointPosView);
      if (!post) {
        return;
      }
      post.init(cell, this);
      // The check for more than 0 matters because _newcomerId rests at 0 and empty posts hold 0
      // too; without it an empty post would be welcomed. Clearing the id makes the greeting play
      // once, not at each redraw.
      if (cell.general_id > 0 && cell.general_id === this._newcomerId) {
        this._newcomerId = 0;
        post.welcome();
      }
    });
    return node;
  }

  /** Nodes for the next post and the end of the row. */
  private _makeEnd(level: number): Node[] {
    const last = instantiate(this._preLastGeneralPos);
    // At level 180 this gives 200 and a waiting post that names it; from 240 on nothing is left to
    // open, and only the end piece remains.
    const opening = nextOpening(level);
    if (opening === undefined) {
      return [last];
    }
    const next = instantiate(this._preWaitGeneralPos);
    writeText(next, 'open_level', getText('generalAppoint.openPos.lv', opening));
    return [next, last];
  }

  /**
   * The node around the list, which also holds the arrow btn_qt005.
   */
  private _rowOf(type: GeneralPosTypeEnum): Node {
    return this._listOf(type).node.parent ?? this._bottomNode;
  }

  private _listOf(type: GeneralPosTypeEnum): ScrollView {
    return type === GENERAL ? this._mainGeneralNode : this._adviserGeneralNode;
  }

  // Buttons

  /** The first level opens the stage. */
  onActivate(): void {
    this._levelUp();
  }

  onExplain(): void {
    UIManager.instance.open(ViewModule.GENERAL_POINT_EXPLAIN_VIEW);
  }

  /**
   * The order of the checks picks the one warning that is shown: the last level first, then the
   * lord's level, then the generals. A lord at 199 with 1 of 2 generals hears only about his
   * level. Whether the materials suffice is left to the server, which answers with
   * ITEM_NOT_ENOUGH.
   */
  private _levelUp(): void {
    const stage = this._stageInfoData;
    if (!stage) {
      return;
    }
    const next = StaticData.instance.pointGeneralLvUp.getItemById(stage.stage_lvl + 1);
    if (stage.stage_lvl >= LAST_STAGE_LEVEL || !next) {
      warn('point.general.stagle.new1');
    } else if (Account.get().role.level < next.cityLv) {
      warn('generalAppoint.lackCityLv');
    } else if (stage.pur_gen_num < toInt(next.purpleNum)) {
      warn('generalAppoint.lackPurpleNum');
    } else {
      // Nothing is sent until the player agrees to the cost.
      MessageBox.Show(getText('generalAppoint.upgrade.material', writeCost(next)), '', () => {
        ask(
          Protocol.C_2_S_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE,
          {},
          Protocol.S_2_C_GENERAL_EXTRA_APPOINTMENT_STAGE_UPGRADE,
        );
      });
    }
  }
}

/**
 * Joins the costs to one line: 3 of A and 5 of B become A*3，B*5.
 */
function writeCost({ Reward: costs }: PointGeneralLvUpRow): string {
  const { types } = StaticData.instance;
  return costs
    .map(({ costType, value }) => `${types.getCostTypeById(costType)?.name}*${value}`)
    .join('，');
}
