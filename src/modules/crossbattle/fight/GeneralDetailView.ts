/*
 * Shows one CrossBattleGeneral by joining the values it carries with the rows of the static tables
 * found through its ids. The general has to be stored by init before start runs refresh, since the
 * display and the explanations both read that one field. Four of the value rows listen for
 * touches: a press fills and shows a shared bubble, moves carry it along, and an end or cancel
 * hides it. Kicking goes through askToKick, which gets the closing of the view as its callback.
 */
import { CrossBattle } from '@/cache/crossbattle/CrossBattle';
import { VexaPath } from '@/config/VexaPath';
import { addFrame } from '@/core/common/CommonFirstUIItem';
import { UIView } from '@/core/common/UIView';
import {
  Button,
  Label,
  Node,
  type PointerInput,
  prefabRef,
  ref,
  refs,
  Sprite,
  withCommas,
} from '@/engine';
import { FieldGeneral } from '@/modules/campaign/prefight/FieldGeneral';
import { CrossBattleGeneral } from '@/network/protocol/ProtocolCrossBattle';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { QUALITY_INK } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { askToKick } from './askToKick';
import { showBorder } from './showBorder';

/** The rows of `_generalInfos`. */
enum Info {
  /**
   * These numbers are indexes into the labels, so they have to match the order in which
   * _generalInfos is filled. Changing one without the other puts values and explanations on the
   * wrong rows.
   */
  LEADER = 0,
  ATTACK = 1,
  POLICY = 2,
  SOLDIERS = 3,
  SOLDIER_TYPE = 4,
  OCCUPATION = 5,
  SKILL = 6,
  NAVY = 7,
}

/** Values with an explanation, and its distance from the finger. */
const EXPLAINED = [Info.SOLDIER_TYPE, Info.OCCUPATION, Info.SKILL, Info.NAVY] as const;
const ASIDE = 5;

/** The general whom a member leads into the raid; here the leader can send his lord home. */
export class GeneralDetailView extends UIView {
  _commonFirstUI = prefabRef();
  _generalInfos = refs(Label);

  private _bg = ref(Node, 'bg');
  private _icon = ref(Sprite, 'head/icon');
  private _border = ref(Sprite, 'head/border');
  private _figure = ref(FieldGeneral, 'picture/view/figure');
  private _soldierIcon = ref(Sprite, 'soldier_icon');
  private _generalName = ref(Label, 'general_name');
  private _generalLevel = ref(Label, 'general_level');
  private _kickBtn = ref(Button, 'kick');
  private _tips = ref(Node, 'tips');

  private _general = new CrossBattleGeneral();

  override init(general: CrossBattleGeneral): void {
    this._general = general;
  }

  override onLoad(): void {
    super.onLoad();
    for (const info of EXPLAINED) {
      // The label's parent listens, so a touch on the row beside the text counts as well.
      const row = this._generalInfos[info].node.parent;
      row?.on('touch-start', (touch) => this._showTip(info, touch));
      row?.on('touch-move', this._moveTip, this);
      row?.on('touch-end', this._hideTip, this);
      // A touch may finish with a cancel instead of an end; without this listener the bubble would
      // then stay on the screen.
      row?.on('touch-cancel', this._hideTip, this);
    }
    const frame = addFrame(this._bg, this._commonFirstUI);
    frame.title = getText('general.info');
    frame.closeFun = () => this.onClose();
  }

  override start(): void {
    super.start();
    this.refresh();
  }

  refresh(): void {
    const { _general: general } = this;
    const row = StaticData.instance.general.getGeneralById(general.generalId);
    if (!row) {
      return;
    }
    const { soldier } = StaticData.instance;
    this._kickBtn.interactable = CrossBattle.instance.isTeamLeader();
    this._generalName.text = row.name;
    this._generalName.node.color = QUALITY_INK[row.qualityType];
    this._generalLevel.text = `Lv${general.generalLevel}`;
    this._figure.show(picturePath(row.icon));
    showAsyncImage(this._icon, picturePath(row.icon));
    const border = `${VexaPath.MODULES_UI}cross_battle/ui_d_14_${row.qualityType}`;
    showBorder(this._border, row.qualityType, border);
    const file = soldier.getSoldierFileNameById(general.soldierId).toLowerCase();
    // An empty file name is passed on as it is, so that the bare folder is not asked for as a
    // picture.
    showAsyncImage(this._soldierIcon, file && VexaPath.IMAGES_SOLDIER_ICON + file);
    this._showInfos(row.occupationType);
  }

  private _showInfos(occupation: number): void {
    const { _general: general } = this;
    const { types, soldier, skill } = StaticData.instance;
    // The Record type demands an entry for each row of Info, so a new row cannot be forgotten
    // here. A lookup that finds nothing gives undefined and is passed over in the loop below,
    // while 0 is shown like other numbers.
    const values: Record<Info, string | number | undefined> = {
      [Info.LEADER]: Math.floor(general.leader),
      [Info.ATTACK]: Math.floor(general.attack),
      [Info.POLICY]: Math.floor(general.policy),
      [Info.SOLDIERS]: outOf(general.curSlodierNums, general.maxSoldierNums),
      [Info.SOLDIER_TYPE]: soldier.getSoldierById(general.soldierId)?.name,
      [Info.OCCUPATION]: types.getOccupation(occupation)?.name,
      [Info.SKILL]: skill.getSkillById(general.skillId)?.name,
      [Info.NAVY]: general.navyLevel + getText('dialog.reward.text3'),
    };
    for (const [info, label] of this._generalInfos.entries()) {
      // Values that the tables do not contain stay as they are.
      label.text = values[info as Info] ?? label.text;
    }
  }

  // Explanations

  private _showTip(info: Info, event: PointerInput): void {
    const label = this._tips.getComponentInChildren(Label);
    if (label) {
      label.text = this._explain(info) ?? label.text;
    }
    this._tips.active = true;
    // The press itself sets the place; otherwise the bubble would appear where it was last left
    // until the finger moved.
    this._moveTip(event);
  }

  private _moveTip({ location }: PointerInput): void {
    // The touch is turned into the view's own coordinates before the distance is added: a finger
    // at 100, 40 there puts the bubble at 105, 45.
    const { x, y } = this.node.toLocal(location);
    this._tips.setPosition(x + ASIDE, y + ASIDE);
  }

  private _hideTip(): void {
    this._tips.active = false;
  }

  /**
   * Undefined means that the tables have no explanation, and _showTip then keeps the label's text.
   */
  private _explain(info: Info): string | undefined {
    const { soldierId, skillId, skillLevel } = this._general;
    const { soldier, skill } = StaticData.instance;
    switch (info) {
      case Info.SOLDIER_TYPE:
        return soldier.getSoldierById(soldierId)?.Content[0]?.content;
      case Info.OCCUPATION:
        return this._explainOccupation();
      case Info.SKILL:
        return skill.getSkillById(skillId)
          ? skill.getSkillDescById(skillId, skillLevel)
          : undefined;
      // Of the four explained rows only NAVY gets here; its text does not depend on the general.
      default:
        return getText('crossBattle.text98');
    }
  }

  private _explainOccupation(): string | undefined {
    const { general, types, soldier } = StaticData.instance;
    // The occupation is not stored in the general himself, so it is reached in two steps: his
    // table row first, then the occupation that the row names. If either is missing there is
    // nothing to explain.
    const row = general.getGeneralById(this._general.generalId);
    const occupation = row && types.getOccupation(row.occupationType);
    if (!occupation) {
      return undefined;
    }
    const { soldierNumIncrease, soldierId1, soldierId2 } = occupation;
    // An id without a soldier gives an empty name, so the separator between the two stays in the
    // text.
    const soldiers = [soldierId1, soldierId2].map((id) => soldier.getSoldierById(id)?.name ?? '');
    return [
      `${getText('general.info.label8')}:${withCommas(soldierNumIncrease)}`,
      `${getText('changeformation.general.soldier')}:${soldiers.join('，')}`,
    ].join('\n');
  }

  // Buttons

  onKickClick(): void {
    askToKick(this._general, () => this.onClose());
  }

  onClose(): void {
    this.disposeSelf();
  }
}
