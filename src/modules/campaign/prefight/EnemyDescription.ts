/*
 * Fills the panel that describes an enemy before a fight: his figure and speech, both armies on
 * the field, marks and buffs, plates with numbers, and the spoils. The init method takes chapter,
 * enemy and troop and draws everything once. Afterwards events redraw the player's own side and
 * the spoils, while the two public progress methods replace the number of attacks left. Texts on
 * the plates are written by index through one method, and the double factor found with the marks
 * is applied to the spoils.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { writeText } from '@/core/common/writeText';
import { CampaignTypeEnum, NpcTypeEnum } from '@/core/enum/CampaignEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ACTIVITY_TYPE } from '@/core/enum/TypeEnum';
import { TypeXmlEnum } from '@/core/enum/TypeXmlEnum';
import { instantiate, Label, Node, prefabRef, ref, refs, Sprite } from '@/engine';
import { ordersForAttack } from '@/rules/campaignFights';
import type { MapObjectRow, MapTroopRow } from '@/static_data/InstanceMap';
import { withoutExtension } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { BattleUtil } from '@/utils/BattleUtil';
import { getText } from '@/utils/getText';
import { inform, informOf } from '@/utils/inform';
import { sum } from '@/utils/sum';
import { promisedSpoils } from '../promisedSpoils';
import { FieldGeneral } from './FieldGeneral';
import type { FightPlace } from './FightPlace';
import { NameBoard } from './NameBoard';
import { PreFightBuffIcon } from './PreFightBuffIcon';
import { PreFightField } from './PreFightField';
import { SpoilItem } from './SpoilItem';
import { isOnMainLine } from './waysToFight';

/** Margin of the speech bubble round its text. */
const TALK_ROOM = 66;

/** Enemy with his speech, troops and spoils, and his strength relative to the player's. */
export class EnemyDescription extends UIItem {
  _buffIconPrefab = prefabRef();
  /** The plates "attr_1" to "attr_5". */
  _attributes = refs(Node);
  _spoils = refs(SpoilItem);

  private _land = ref(Sprite, 'own_land');
  private _name = ref(NameBoard, 'name_board');
  private _figure = ref(FieldGeneral, 'head/icon');
  private _bubble = ref(Node, 'talk/bubble');
  private _desc = ref(Label, 'talk/desc');
  private _field = ref(PreFightField, 'field');
  private _doubleIcon = ref(Node, 'double_icon');
  private _masterIcon = ref(Node, 'marks/master_icon');
  private _fastIcon = ref(Node, 'marks/fast_icon');
  private _buffIcon = ref(Node, 'marks/buff_icon');

  private _campaignObj!: FightPlace;
  private _npcInfo!: MapObjectRow;
  private _troopInfo!: MapTroopRow;
  /**
   * Factor for the spoils: 2 while the double activity runs and the chapter is a hard one,
   * otherwise 1. Set by _showMarks and read by _showSpoils.
   */
  private _doubleNum = 1;

  override init(place: FightPlace, npc: MapObjectRow, troop: MapTroopRow): void {
    this._campaignObj = place;
    this._npcInfo = npc;
    this._troopInfo = troop;
    this._showEnemy();
    this._showOwn();
    // Has to come before _showAttr, which draws the spoils through showProgress and needs the
    // double factor; the other way round they would be drawn with the old one.
    this._showMarks();
    this._showAttr();
    this._checkBuffs();
  }

  override start(): void {
    this.on(EventEnum.GENERAL_FORMATION_GENERAL_CHANGE, this._showOwn);
    this.on(EventEnum.GENERAL_UPDATE, this._showOwn);
    this.on(EventEnum.JOINT_TECH_UPDATE, this._showSpoils);
    // Asked after the listeners are in place, so that the answer can redraw the spoils.
    Account.get().role.tech.askJoint();
  }

  private _showEnemy(): void {
    const { name, headIcon, GeneralIcon, Talk } = this._npcInfo;
    // Elite chapters prefer GeneralIcon; an enemy without one falls back to headIcon, which other
    // chapters use anyway.
    const icon = (this._campaignObj.type === CampaignTypeEnum.ELITE && GeneralIcon) || headIcon;
    this._figure.show(withoutExtension(icon));
    this._name.show(name);
    this._desc.text = Talk?.[0]?.content ?? '';
    // Read after the text has been set, since the bubble follows the height of the label: 60 gives
    // 60 + 66 = 126.
    this._bubble.height = this._desc.node.height + TALK_ROOM;
    this._field.showEnemy(this._troopInfo);
    showAsyncImage(this._land, BattleUtil.getOwnLandPath(this._troopInfo));
  }

  private _showOwn(): void {
    const { formation, general } = Account.get().role;
    // Without a default formation the list is empty and the player's soldiers add up to 0. Ids for
    // which no general is found drop out in the flatMap below.
    const ids = [...(formation.getDefaultFormation()?.generals.values() ?? [])];
    const own = ids.flatMap((id) => general.getGeneralById(id) ?? []);
    this._field.showOwn(own);
    this._write(0, sum(own.map((one) => general.getGeneralCurrentSoldiers(one))));
  }

  private _showMarks(): void {
    const { masterSkill = 0, fastAttack = 0 } = this._troopInfo;
    // Enemies of type CROPS show neither the master nor the fast mark, whatever their troop row
    // says.
    const isAlone = Number(this._npcInfo.type) !== NpcTypeEnum.CROPS;
    this._masterIcon.active = masterSkill > 0 && isAlone;
    this._fastIcon.active = fastAttack > 0 && isAlone;
    const day = Account.get().role.activity.getActivityDayInfo(ACTIVITY_TYPE.HARD_DOUBLE);
    this._doubleIcon.active = day !== undefined && this._campaignObj.type === CampaignTypeEnum.HARD;
    this._doubleNum = this._doubleIcon.active ? 2 : 1;
  }

  /** Shows the attributes of both sides, and the costs of an attack. */
  private _showAttr(): void {
    const { formationId, Army } = this._troopInfo;
    const orders = ordersForAttack(this._campaignObj.type);
    // Called without a number, so the plate starts with the full daily limit until a caller passes
    // what is really left.
    this.showProgress();
    this._write(2, sum(Army.map(({ soldierNum }) => soldierNum)));
    this._write(3, StaticData.instance.types.getFormationById(formationId)?.name ?? '');
    this._write(4, orders);
    // An attack that costs no orders shows no plate for them.
    this._attributes[4].active = orders > 0;
  }

  private _showSpoils(): void {
    const { First = [], ident } = this._npcInfo;
    const isBeaten = Account.get().role.campaign.isNpcPass(Number(ident));
    const spoils = promisedSpoils(this._npcInfo, isBeaten);
    for (const [index, item] of this._spoils.entries()) {
      // Slots beyond the list are hidden, so nothing of an earlier drawing stays visible. The last
      // argument below is true for the leading slots of an enemy not yet beaten: with two entries
      // in First, these are slots 0 and 1.
      item.node.active = spoils[index] !== undefined;
      if (spoils[index]) {
        item.init(spoils[index], this._doubleNum, !isBeaten && index < First.length);
      }
    }
  }

  /** Shows the spoils, and the number of attacks that are left today; by default the daily number. */
  showProgress(left = this._npcInfo.qtyLimit ?? 0): void {
    this._showSpoils();
    // With a limit of 3 and 2 attacks left the plate reads "2/3"; a limit that is 0 or missing
    // counts as unlimited.
    const { qtyLimit = 0 } = this._npcInfo;
    this._write(1, qtyLimit > 0 ? `${left}/${qtyLimit}` : getText('prefight.unlimited'));
  }

  /** The enemies of an elite chapter have their attacks in common; null before the server has told them. */
  showCommonProgress(left: number | null): void {
    // Null hides the plate, whereas 0 is a known number and is shown.
    this._attributes[1].active = left !== null;
    this._write(1, left ?? 0);
  }

  /**
   * The plates by index: 0 own soldiers, 1 attacks left, 2 enemy soldiers, 3 formation, 4 orders.
   * An index without a plate is skipped.
   */
  private _write(index: number, value: string | number): void {
    const row = this._attributes[index];
    if (row) {
      writeText(row, 'value', value);
    }
  }

  private _checkBuffs(): void {
    const { type, Buffs } = this._campaignObj;
    const { types } = StaticData.instance;
    // Only the first entry of Buffs is used, and only on the main line; otherwise the loop runs
    // over an empty list.
    for (const { buffType = 0, tooltip } of (isOnMainLine(type) && Buffs?.[0]?.Buff) || []) {
      const buffInfo = types.getTypeInfoById(buffType, TypeXmlEnum.BUFF);
      const node = instantiate(this._buffIconPrefab);
      const icon = node.getComponent(PreFightBuffIcon);
      // A buff whose type is unknown gets no icon.
      if (buffInfo && icon) {
        icon.tips = tooltip;
        icon.buffInfo = buffInfo;
        this._buffIcon.addChild(node);
      }
    }
  }

  _onMasterIcon(): void {
    const skill = StaticData.instance.skill.getSkillById(this._troopInfo.masterSkill ?? 0);
    if (skill) {
      informOf(`${getText('bug.other61')}${skill.name}:${skill.tooltip}`);
    }
  }

  _onFastIcon(): void {
    inform('bug.other62');
  }
}
