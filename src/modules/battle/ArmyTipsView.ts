/*
 * Fills the tip of one army and keeps it in step with the living ArmyData while it is open. The
 * init method stores the army, draws everything once and registers a frame update, which redraws
 * at intervals and hides the tip when the army has no soldiers left. Buff items are kept by id
 * between redraws, so only new buffs cost a new node. Placing the tip relies on the board height
 * set by the last drawing, so init has to come before updatePosition.
 */
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { BattleBuffEffectEnum } from '@/core/enum/BattleEnum';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { UIManager } from '@/core/manager/UIManager';
import { UpdateManager } from '@/core/manager/UpdateManager';
import { clock, instantiate, Label, Node, type Point, prefabRef, ref, Sprite } from '@/engine';
import type { GeneralRow } from '@/static_data/GeneralJson';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { clearAsyncImage, showAsyncImage } from '@/utils/asyncPictures';
import { outOf } from '@/utils/outOf';
import type { ArmyData } from './ArmyData';
import { ArmyTipsBuffItem } from './ArmyTipsBuffItem';

const UPDATE_KEY = 'armyTipsView';
/** Frames between two looks at the army. */
const REFRESH = 15;
/**
 * Morale that fills the bar; the value itself may lie above or below the bar's range.
 */
const FULL_MORALE = 100;

/** Groups of buffs. Each starts in a new row, and has a largest number. */
const GROUPS: readonly { effects: readonly BattleBuffEffectEnum[]; most: number }[] = [
  { effects: [BattleBuffEffectEnum.ADD], most: 10 },
  { effects: [BattleBuffEffectEnum.REDUCE, BattleBuffEffectEnum.CONFUSE], most: 5 },
  { effects: [BattleBuffEffectEnum.OTHER, BattleBuffEffectEnum.TIRED], most: 5 },
];
const COLUMNS = 5;
const FIRST = { x: 33 + 8, y: -42 - 8 };
const STEP = { x: 68, y: 82 };
const ROW_HEIGHT = 90;

/** Tells about an army while it is touched: its general, its strength, and the buffs on it. */
export class ArmyTipsView extends UIItem {
  /** Pictures of the arms. */
  _soldierTypeIconAry: readonly string[] = [];
  _buffItemPrefab = prefabRef();

  private _armyInfo = ref(Node, 'army_info_ui');
  private _icon = ref(Sprite, 'army_info_ui/icon');
  private _flagIcon = ref(Sprite, 'army_info_ui/flag_icon');
  private _nameTxt = ref(Label, 'army_info_ui/name_txt');
  private _skillName = ref(Label, 'army_info_ui/skill_name');
  private _bloodBar = ref(Node, 'army_info_ui/blood_bar');
  private _moraleBar = ref(Node, 'army_info_ui/morale_bar');
  private _blood = ref(Label, 'army_info_ui/blood');
  private _morale = ref(Label, 'army_info_ui/morale');
  private _soldierTypeIcon = ref(Sprite, 'army_info_ui/soldier_type_icon');
  private _soldierTypeTxt = ref(Label, 'army_info_ui/soldier_type_txt');
  private _armyBuff = ref(Node, 'army_buff_ui');

  /**
   * Null until init, and _refresh does nothing as long as it is.
   */
  private _info: ArmyData | null = null;
  /**
   * Looked up once in init; the redraws reuse it, so another general needs another init.
   */
  private _generalInfo: GeneralRow | null = null;
  /**
   * Items on the board by buff id. An entry and its node are made together and removed together.
   */
  private readonly _buffMap = new Map<number, ArmyTipsBuffItem>();
  private _barWidth = 0;
  /** Height of the buffs' board for a single row. */
  private _lowest = 0;

  override onLoad(): void {
    super.onLoad();
    // The laid-out width counts as the full bar, for morale as well, so it must be read before
    // _updateInfo first changes it.
    this._barWidth = this._bloodBar.width;
    this._lowest = this._armyBuff.height;
  }

  override onDisable(): void {
    // Ends the redraws when the tip is hidden; showing the node again does not resume them, only
    // init does.
    UpdateManager.instance.unRegisterUpdate(UPDATE_KEY);
    clearAsyncImage(this._icon);
  }

  override init(info: ArmyData): void {
    this._info = info;
    this._generalInfo = StaticData.instance.general.getGeneralById(info.generalId);
    this._updateInfo(info);
    this._updateBuff(info);
    clearAsyncImage(this._icon);
    showAsyncImage(this._icon, pictureOf(this._generalInfo?.icon));
    clearAsyncImage(this._flagIcon);
    // An army without a flag item ends up with an empty path here.
    const flag = info.flag > 0 ? StaticData.instance.equipment.getItemById(info.flag) : null;
    showAsyncImage(this._flagIcon, pictureOf(flag?.icon));
    UpdateManager.instance.registerUpdate(UPDATE_KEY, () => this._refresh());
  }

  /** Places the tip beside the finger, so that all of it is on the screen. */
  updatePosition({ x, y }: Point): void {
    const { width } = this._armyInfo;
    const halfHeight = UIManager.instance.realHeight / 2;
    const { active: hasBuffs, height } = this._armyBuff;
    // The origin is the middle of the screen. With a height of 640, y -200 and a board of 180, 320
    // - 200 - 180 is -60, so the board would stick out; y becomes 180 - 320 = -140, and the board
    // ends exactly at -320.
    const isTooLow = y < 0 && hasBuffs && halfHeight - Math.abs(y) - height < 0;
    this.node.setPosition(x > 0 ? x - width : x, isTooLow ? height - halfHeight : y);
  }

  private _refresh(): void {
    const info = this._info;
    if (!info || clock.frame % REFRESH !== 0) {
      return;
    }
    this._updateInfo(info);
    this._updateBuff(info);
    // Switching the node off also leads to onDisable, which drops the update.
    if (info.curSoldierNum <= 0) {
      this.node.active = false;
    }
  }

  private _updateInfo(info: ArmyData): void {
    const { skill, soldier, types } = StaticData.instance;
    const { curSoldierNum, maxSoldierNum, morale, level, skillLevel } = info;
    const general = this._generalInfo;
    this._nameTxt.node.color = QUALITY_INK[general?.qualityType ?? 0];
    // The army's own name goes first; the general's name stands in when it is empty.
    this._nameTxt.text = `${info.name || (general?.name ?? '')}  Lv.${level}`;

    // A skill id of 0 counts as not given and falls back to the general's own skill.
    const skillName = skill.getSkillNameById(info.skillId || (general?.skillId ?? 0));
    this._skillName.text = skillLevel > 0 ? `${skillName}Lv.${skillLevel}` : skillName;

    // The test also keeps 0 / 0 from giving a width that is not a number.
    this._bloodBar.width = curSoldierNum > 0 ? (curSoldierNum / maxSoldierNum) * this._barWidth : 0;
    this._blood.text = outOf(curSoldierNum, maxSoldierNum);
    // Only the bar is clamped: morale 130 fills it and -20 empties it, while the label below gets
    // the real value.
    this._moraleBar.width =
      (Math.max(0, Math.min(morale, FULL_MORALE)) / FULL_MORALE) * this._barWidth;
    this._morale.text = outOf(morale, FULL_MORALE);

    const type = soldier.getSoldierById(info.soldierId)?.type ?? 0;
    // Arm 6 leads to picture 3, the same as arm 4; an unknown arm takes picture 0.
    const picture = this._soldierTypeIconAry[ARM_PICTURES[type] ?? 0];
    showAsyncImage(this._soldierTypeIcon, picture ?? '');
    this._soldierTypeTxt.text = types.getTypeInfoById(type, TypeXmlEnum.SOLDIER)?.shortName ?? '';
  }

  private _updateBuff(info: ArmyData): void {
    // Items of buffs that have ended go first. Deleting the entry being visited does not disturb
    // the iteration of a Map.
    for (const [id, item] of this._buffMap) {
      if (!info.buffMap.has(id)) {
        item.node.destroy();
        this._buffMap.delete(id);
      }
    }
    // Rows taken by the groups so far, which is where the next group starts.
    let row = 0;
    for (const ids of buffGroups(info)) {
      for (const [index, id] of ids.entries()) {
        const item = this._buffItem(id, info.buffMap.get(id) ?? 0);
        item?.setOverlay(info.getBuff2Overlay(id));
        // In a group that starts at row 1, index 6 lands in column 1 of row 2: x is 41 + 68 = 109,
        // y is -50 - 82 * 2 = -214.
        item?.node.setPosition(
          FIRST.x + STEP.x * (index % COLUMNS),
          FIRST.y - STEP.y * (row + Math.floor(index / COLUMNS)),
        );
      }
      // Six buffs take two rows, and an empty group takes none, so it leaves no gap.
      row += Math.ceil(ids.length / COLUMNS);
    }
    this._armyBuff.active = row > 0;
    this._armyBuff.height = row > 1 ? row * ROW_HEIGHT : this._lowest;
  }

  /** The item of a buff, made when the buff is new. */
  private _buffItem(id: number, count: number): ArmyTipsBuffItem | null {
    const shown = this._buffMap.get(id);
    if (shown) {
      shown.setCount(count);
      return shown;
    }
    const node = instantiate(this._buffItemPrefab);
    const item = node.getComponent(ArmyTipsBuffItem);
    if (item) {
      this._armyBuff.addChild(node);
      item.setBuff(id, count);
      this._buffMap.set(id, item);
    }
    return item;
  }
}

/** Number of the picture for each arm; later kinds share those of the first five. */
const ARM_PICTURES: Partial<Record<number, number>> = { 1: 0, 2: 1, 3: 2, 4: 3, 5: 4, 6: 3, 7: 2 };

function pictureOf(icon = ''): string {
  // An empty icon stays empty instead of turning into the bare folder path.
  return icon && VexaPath.IMAGES_UI + icon;
}

/** The buffs that are shown, by their groups. */
function buffGroups({ buffMap }: ArmyData): number[][] {
  const { types } = StaticData.instance;
  // The limit is applied before sorting, so the buffs that entered the map first are kept. From
  // 12, 4, 9, 2, 7, 1 with a limit of 5, the board shows 2, 4, 7, 9, 12.
  return GROUPS.map(({ effects, most }) =>
    [...buffMap.keys()]
      .filter((id) => {
        const row = types.getTypeInfoById(id, TypeXmlEnum.BUFF);
        // Buffs with no row or no icon are left out and do not count towards the limit.
        return row?.buffIcon && effects.includes(row.isBuff);
      })
      .slice(0, most)
      .sort((a, b) => a - b),
  );
}
