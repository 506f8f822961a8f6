/*
 * Runs the screen on which a weapon is picked from a list of heads and then made, levelled or
 * raised in rank. The server's weapon list rebuilds the heads; the chosen head reports itself by
 * an event, and that event sets the weapon which the info box, the bottom panel and the skill
 * switches show. Drawings arrive in parts and count only once the message with the stones closes
 * them. The answer to an upgrade is written into the listed weapon before the screen is drawn
 * again.
 */
import { Account } from '@/cache/account/Account';
import { ask } from '@/core/common/ask';
import { fillInTurns } from '@/core/common/fillInTurns';
import { keepRows } from '@/core/common/keepRows';
import { SuperScrollView } from '@/core/common/SuperScrollView';
import { UIView } from '@/core/common/UIView';
import { ColorConfig } from '@/core/config/ColorConfig';
import { EventEnum } from '@/core/enum/EventEnum';
import { EW_STAT_ENUM, EWINFO_TYPE_ENUM } from '@/core/enum/ExclusiveWeaponEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { instantiate, Label, Node, prefabRef, RichText, ref, withCommas } from '@/engine';
import { Connection } from '@/network/Connection';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { exclusiveWeaponInfo } from '@/network/protocol/ProtocolEquipment';
import { COMMON_EXCLUSIVE_WEAPON_ID } from '@/rules/exclusiveWeapons';
import type { ExclusiveWeaponData } from '@/static_data/ExclusiveWeaponData';
import { StaticData } from '@/static_data/StaticData';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { MessageBox } from '@/utils/MessageBox';
import { markedText } from '@/utils/markedText';
import { outOf } from '@/utils/outOf';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { DrawingCosts } from './DrawingCosts';
import { GeneralWeaponHeadItem } from './GeneralWeaponHeadItem';
import { listWeapons } from './listWeapons';
import { switchWeaponSkill } from './switchWeaponSkill';
import { WeaponInfoBox } from './WeaponInfoBox';

const { STAT_NO_HERO, STAT_NOT_ACTIVE, STAT_TO_LEVEL_UP, STAT_TO_RANK_UP, STAT_FULL } =
  EW_STAT_ENUM;
/** Further ranks are a function of their own. */
const GATED = { rank: 5, level: 9 } as const;
const TRACKS = [1, 2] as const;
/** Number of visible heads. */
const IN_VIEW = 5;

/** The tab of the weapons that only one general can wield: made, raised and broken through to higher ranks. */
export class GeneralWeaponUI extends UIView {
  /** The weapon that is shown first when the tab opens next, 0 for the first of the list. */
  static firstWeaponId = 0;

  _infoBoxPrefab = prefabRef();

  private _list = ref(SuperScrollView, 'generalListNode/svList');
  private _boxPlace = ref(Node, 'weaponNode/weaponInfoBox');
  private _switch1 = ref(Node, 'weaponNode/skillPanel/skillNode1');
  private _switch2 = ref(Node, 'weaponNode/skillPanel/skillNode2');
  private _noHero = ref(Node, 'weaponNode/bottomSp/noHeroNode');
  private _noHeroTip = ref(RichText, 'weaponNode/bottomSp/noHeroNode/tip');
  private _activate = ref(Node, 'weaponNode/bottomSp/activateNode');
  private _activateCosts = ref(DrawingCosts, 'weaponNode/bottomSp/activateNode/container');
  private _lvlUp = ref(Node, 'weaponNode/bottomSp/lvlUpNode');
  private _stones = ref(Label, 'weaponNode/bottomSp/lvlUpNode/container/lb1');
  private _break = ref(Node, 'weaponNode/bottomSp/breakNode');
  private _breakCosts = ref(DrawingCosts, 'weaponNode/bottomSp/breakNode/container');
  private _full = ref(Node, 'weaponNode/bottomSp/fullNode');

  /** The player's drawings by their ids; a list that is still coming in waits beside them. */
  private _hadWeaponsData: ReadonlyMap<number, number> = new Map();
  private _comingDrawings = new Map<number, number>();
  private _stoneNum = 0;
  private _lDataList: ExclusiveWeaponData[] = [];
  private _ewData: ExclusiveWeaponData | null = null;
  private _selected: GeneralWeaponHeadItem | null = null;
  private _infoBox!: WeaponInfoBox;
  /**
   * Set by _updateStatus and read by _showDrawings, which picks its cost panel by it.
   */
  private _current_stat = STAT_NO_HERO;

  override start(): void {
    super.start();
    const box = instantiate(this._infoBoxPrefab);
    this._infoBox = box.getComponent(WeaponInfoBox)!;
    // With this type the box offers the next step and opens the skill view on a tap; its default
    // type does neither.
    this._infoBox.Type = EWINFO_TYPE_ENUM.TYPE_GENERAL;
    this._boxPlace.addChild(box);
    // Stays hidden until a weapon is selected; _showWeapon turns it on.
    this.node.find('weaponNode')!.active = false;
    this.on(EventEnum.GENERAL_WEAPON_GENERAL_SELECT_EVENT, this._onSelect);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_INFOS, this._onWeapons);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES, this._onDrawings);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END, this._onStones);
    this.hear(Protocol.S_2_C_EXCLUSIVE_WEAPON_UPGRADE, this._onUpgrade);
    this.hear(Protocol.S_2_C_GENERAL_EXTRA_SET_WEAPON, this._onSkills);
    this.watch(Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST);
  }

  /** Drawings may have been won since. */
  override onRestart(): void {
    this._askForMaterials();
  }

  // Messages of the server

  /**
   * Weapons by general id; the model has stored the server's news before this screen hears them.
   */
  private get _weapons(): ReadonlyMap<number, exclusiveWeaponInfo> {
    return Account.get().role.exclusiveWeapon.exclusiveWeaponMap;
  }

  private _onWeapons(): void {
    this._updateGeneralList();
    // The heads do not wait for the materials. When those are complete, _onStones draws the
    // selected weapon again with the new numbers.
    this._askForMaterials();
  }

  private _askForMaterials(): void {
    // Parts left over from an unfinished answer are dropped. The drawings on display stay as they
    // are until the new ones are complete.
    this._comingDrawings.clear();
    Connection.get().send(Protocol.C_2_S_EXCLUSIVE_WEAPON_MATERIAL);
  }

  private _onDrawings({ objects }: Answers['S_2_C_EXCLUSIVE_WEAPON_RESOURCES']): void {
    for (const { type, num } of objects) {
      // A type that comes twice keeps the later number; the two are not added up.
      this._comingDrawings.set(type, num);
    }
  }

  private _onStones({ stone }: Answers['S_2_C_EXCLUSIVE_WEAPON_RESOURCES_END']): void {
    this._hadWeaponsData = this._comingDrawings;
    // A new map is needed here: _askForMaterials clears the incoming one, and if both fields held
    // the same map, that would empty the drawings on display as well.
    this._comingDrawings = new Map();
    this._stoneNum = stone;
    this._showWeapon();
  }

  private _onUpgrade(answer: Answers['S_2_C_EXCLUSIVE_WEAPON_UPGRADE']): void {
    const { success, general_id, ex_rank, ex_level } = answer;
    if (success !== 1) {
      return;
    }
    // Another weapon may have been selected meanwhile.
    const weapon = this._lDataList.find(({ generalId }) => generalId === general_id);
    if (weapon) {
      // Rank and level must be written first, because tellGains and _showWeapon both read them
      // from the weapon.
      weapon.currentRank = ex_rank;
      weapon.currentLevel = ex_level;
      tellGains(weapon);
    }
    if (weapon && weapon === this._ewData) {
      // The redraw comes before the celebration, since it lights the new star and sets the
      // picture's normal scale, to which the celebration returns. An answer of rank 3, level 0 is
      // celebrated as a new rank, and rank 3, level 1 as a new level.
      this._showWeapon();
      this._infoBox.celebrate(ex_level === 0);
    }
    // If the stored map already knows this general, only the materials need to be fetched again.
    // Otherwise the list is wanted too, and _onWeapons asks for the materials itself.
    if (this._weapons.has(general_id)) {
      this._askForMaterials();
    } else {
      this.watch(Protocol.C_2_S_EXCLUSIVE_WEAPON_LIST);
    }
  }

  private _onSkills(answer: Answers['S_2_C_GENERAL_EXTRA_SET_WEAPON']): void {
    const { general_id, skillIds } = answer;
    // The answer may concern a weapon that is not on display. Its states are stored all the same,
    // while the redraw reads only the selected weapon.
    this._lDataList.find(({ generalId }) => generalId === general_id)?.updateSkillStats(skillIds);
    this._showSwitches();
  }

  // The weapons

  private _updateGeneralList(): void {
    // Rebuilds the rows while keeping the player's choice. The weapons are new objects from
    // listWeapons, so the former one serves only for comparing ids, and _ewData is replaced when
    // the chosen row reports itself.
    const former = this._ewData;
    this._lDataList = listWeapons(this._weapons.values());
    // A weapon already on display goes before firstWeaponId. The latter is set back to 0 in either
    // case, so it holds for one list only.
    const wantedId = former?.ident ?? GeneralWeaponUI.firstWeaponId;
    GeneralWeaponUI.firstWeaponId = 0;
    const alike = this._lDataList.filter(({ ident }) => ident === wantedId);
    // The same general is tried first, then the first weapon with the wanted ident, then the head
    // of the list. If ident 7 of general 30 was shown, 7/30 wins over an earlier 7/12. An empty
    // list leaves nothing chosen.
    const chosen =
      alike.find(({ generalId }) => generalId === former?.generalId) ??
      alike[0] ??
      this._lDataList[0];
    // Has to be read before the selection is dropped below, or there would be no former place to
    // compare with.
    const placeBefore = this._placeOfSelected;
    if (this._selected?.isValid) {
      // initItem only ever turns the highlight on, so the old head must be darkened here in case
      // its row is used again.
      this._selected.selectStatus(false);
    }
    this._selected = null;
    const { content, pfItemTemplate } = this._list;
    const itemOf = keepRows(
      content,
      pfItemTemplate,
      GeneralWeaponHeadItem,
      this._lDataList,
      ({ generalId }) => generalId,
    );
    // The chosen row selects itself inside initItem, and its event leads through _onSelect to
    // _showWeapon. No separate call is needed to show the weapon.
    const show = (weapon: ExclusiveWeaponData) =>
      itemOf(weapon).initItem(weapon, weapon === chosen, weapon.currentRank > 0);
    fillInTurns(this, this._lDataList, IN_VIEW, show, () => {
      this._list.improveDC();
      // Scrolls only if the selected head has moved, so a plain refresh leaves the list where the
      // player has scrolled it.
      if (this._placeOfSelected !== placeBefore) {
        this._list.scrollToIndex(this._placeOfSelected, 0);
      }
    });
  }

  private get _placeOfSelected(): number {
    const { _list: list, _selected: item } = this;
    // With no valid selected head the place counts as 0, the top of the list.
    return (item?.isValid && list.content?.children.indexOf(item.node)) || 0;
  }

  private _onSelect(item: GeneralWeaponHeadItem): void {
    // The new head has already lit itself before its event arrives. Darkening it when it is also
    // the old one would leave the selected head without its highlight.
    if (this._selected !== item && this._selected?.isValid) {
      this._selected.selectStatus(false);
    }
    this._selected = item;
    this._ewData = item.itemData;
    this._showWeapon();
  }

  private _showWeapon(): void {
    const weapon = this._ewData;
    if (weapon) {
      this.node.find('weaponNode')!.active = true;
      this._infoBox.setData(weapon);
      this._updateStatus(weapon);
      this._showSwitches();
    }
  }

  // The next step

  private _updateStatus(weapon: ExclusiveWeaponData): void {
    // Must be set before the switch, as _showDrawings relies on it to tell making from raising.
    this._current_stat = statusOf(weapon);
    const places: readonly (readonly [EW_STAT_ENUM, Node])[] = [
      [STAT_NO_HERO, this._noHero],
      [STAT_NOT_ACTIVE, this._activate],
      [STAT_TO_LEVEL_UP, this._lvlUp],
      [STAT_TO_RANK_UP, this._break],
      [STAT_FULL, this._full],
    ];
    for (const [status, place] of places) {
      place.active = status === this._current_stat;
    }
    // STAT_FULL has no case because its panel needs no numbers.
    switch (this._current_stat) {
      case STAT_NO_HERO:
        this._showAbsence(weapon);
        break;
      case STAT_TO_LEVEL_UP:
        this._showStones(weapon);
        break;
      case STAT_NOT_ACTIVE:
      case STAT_TO_RANK_UP:
        this._showDrawings(weapon);
        break;
    }
  }

  private _showAbsence({ generalName, generalId }: ExclusiveWeaponData): void {
    const name = generalName || (StaticData.instance.general.getGeneralById(generalId)?.name ?? '');
    this._noHeroTip.text =
      StringUtil.rich(getText('exWeapon.text21'), 0xff0000) +
      StringUtil.rich(name, ColorConfig.PURPLE) +
      StringUtil.rich(getText('exWeapon.text22'), 0xff0000);
  }

  private _showStones({ currentRank, currentLevel }: ExclusiveWeaponData): void {
    const { exclusiveWeaponStruct: steps } = StaticData.instance;
    // The price is that of the level to come: at level 3 the cost of level 4 is looked up. If it
    // is 150, then 120 stones show red and exactly 150 show green.
    const cost = steps.getCostByLvl(currentRank, currentLevel + 1);
    this._stones.text = outOf(this._stoneNum, cost);
    this._stones.node.color = cost > this._stoneNum ? ColorConfig.RED : ColorConfig.GREEN;
  }

  private _showDrawings({ generalId, drawingId }: ExclusiveWeaponData): void {
    // A weapon that has not been made has rank 0 here, so the cost of rank 0 is the price of
    // making it.
    const { rank } = this._progressOf(generalId);
    const cost = StaticData.instance.exclusiveWeaponStruct.getBreakCostByRank(rank);
    const costs = this._current_stat === STAT_NOT_ACTIVE ? this._activateCosts : this._breakCosts;
    // A weapon without a drawing id of its own is paid for with common drawings, so their id is
    // shown instead.
    costs.show(drawingId || COMMON_EXCLUSIVE_WEAPON_ID, cost, this._hadWeaponsData);
  }

  private _progressOf(generalId: number): { rank: number; level: number } {
    // A general who is missing from the server's map counts as rank 0, level 0.
    const { ex_rank: rank = 0, ex_level: level = 0 } = this._weapons.get(generalId) ?? {};
    return { rank, level };
  }

  onLevelUp(): void {
    const { exclusiveWeaponStruct: steps } = StaticData.instance;
    const general_id = this._ewData?.generalId ?? 0;
    const { rank, level } = this._progressOf(general_id);
    // Too few stones end in a warning. If there are enough but the level is full, nothing is sent,
    // since the next step is then a rank and goes through onBreak.
    if (this._stoneNum < steps.getCostByLvl(rank, level + 1)) {
      warn('etched.zhuzao.text11');
    } else if (!steps.isLevelFull(rank, level)) {
      this._upgrade(general_id, rank, level);
    }
  }

  onActivate(): void {
    this._askForRank('genral.weapon.tip.1', 'genral.weapon.tip.2');
  }

  onBreak(): void {
    this._askForRank('genral.weapon.tip.3', 'genral.weapon.tip.4');
  }

  /** Common drawings make up for own ones that are missing; the question then says so. */
  private _askForRank(mixedText: string, plainText: string): void {
    const weapon = this._ewData;
    if (!weapon) {
      return;
    }
    const { exclusiveWeaponDrawing: drawings, exclusiveWeaponStruct: steps } = StaticData.instance;
    const { EXCLUSIVE_WEAPON_6_10 } = SUPREMACY_FUNTION_TYPE;
    const { rank, level } = this._progressOf(weapon.generalId);
    // Only a weapon at exactly rank 5, level 9 is held back here, and without a message, until the
    // function is open. Other ranks and levels pass without the check.
    const isGated = rank === GATED.rank && level === GATED.level;
    if (isGated && !Account.get().role.supremacy.isFunctionOpen(EXCLUSIVE_WEAPON_6_10)) {
      return;
    }
    const drawing = drawings.getItemById(weapon.drawingId);
    const cost = steps.getBreakCostByRank(rank);
    const own = this._hadWeaponsData.get(weapon.drawingId) ?? 0;
    const common = this._hadWeaponsData.get(COMMON_EXCLUSIVE_WEAPON_ID) ?? 0;
    // Both kinds count together. At a cost of 10, 4 own and 6 common drawings are enough, while 4
    // and 5 end in the warning.
    if (own + common < cost) {
      warn('etched.zhuzao.text11');
      return;
    }
    // True when one kind alone covers the cost. With a cost of 10, 4 own and 8 common drawings it
    // is false, and the question speaks of the 6 that are missing.
    const isPlain = own >= cost || (own === 0 && common >= cost);
    const isFirst = weapon.currentRank <= 0;
    let question: string;
    if (!drawing) {
      // Some weapons of children have no drawing of their own.
      question = isFirst
        ? markedText('exWeapon.common.make', cost)
        : markedText('exWeapon.common.rise', rank + 1, cost);
    } else {
      const { name } = drawing;
      // The order of the values must fit the texts. Raising rank 2 with 4 of 10 own drawings
      // passes the name, 6 and 3; a plain raise passes the name and 3, and a first making passes
      // the name twice.
      const step = isPlain ? [rank + 1] : [cost - own, rank + 1];
      question = markedText(isPlain ? plainText : mixedText, name, ...(isFirst ? [name] : step));
    }
    // The request waits for the box's callback. It keeps to the weapon that was asked about even
    // if another head is selected meanwhile, and reads the rank and level when it runs.
    MessageBox.Show(question, '', () =>
      this._upgrade(weapon.generalId, weapon.currentRank, weapon.currentLevel),
    );
  }

  private _upgrade(general_id: number, rank: number, level: number): void {
    // Rank and level are those the weapon has now, not the ones it is to reach.
    ask(
      Protocol.C_2_S_EXCLUSIVE_WEAPON_UPGRADE,
      { general_id, rank, level },
      Protocol.S_2_C_EXCLUSIVE_WEAPON_UPGRADE,
    );
  }

  // Skills

  private _showSwitches(): void {
    for (const track of TRACKS) {
      const place = this[`_switch${track}`];
      const isOn = (this._ewData?.[`skillStat${track}`] ?? 0) > 0;
      // The switch is hidden while no step of the track is reached, and also while no weapon is
      // selected.
      place.active = this._ewData?.getCurrentSkillData(track) !== undefined;
      place.find('on')!.active = isOn;
      place.find('off')!.active = !isOn;
    }
  }

  onSkillOn(_event: unknown, track: string): void {
    // A tap asks for the opposite of the state it is named after: onSkillOn sends off, and
    // onSkillOff sends on. The track arrives as text and is turned into a number.
    this._switchSkill(Number(track), false);
  }

  onSkillOff(_event: unknown, track: string): void {
    this._switchSkill(Number(track), true);
  }

  private _switchSkill(track: number, isOn: boolean): void {
    if (this._ewData) {
      switchWeaponSkill(this._ewData, track, isOn);
    }
  }
}

/**
 * Picks the one status that fits, so the order of the tests matters. isFull has to be asked before
 * isLevelFull, or a finished weapon whose level is full would be offered another rank.
 */
function statusOf({ hasGeneral, currentRank, currentLevel }: ExclusiveWeaponData): EW_STAT_ENUM {
  const { exclusiveWeaponStruct: steps } = StaticData.instance;
  if (!hasGeneral) {
    return STAT_NO_HERO;
  }
  if (currentRank <= 0) {
    return STAT_NOT_ACTIVE;
  }
  if (steps.isFull(currentRank, currentLevel)) {
    return STAT_FULL;
  }
  return steps.isLevelFull(currentRank, currentLevel) ? STAT_TO_RANK_UP : STAT_TO_LEVEL_UP;
}

/** Shows the gains of a weapon's last step, a message each. */
function tellGains(weapon: ExclusiveWeaponData): void {
  const { exclusiveWeaponAttrs, types } = StaticData.instance;
  const { attackType, currentRank: rank, currentLevel: level } = weapon;
  // In the rows of getAttr, EffectType is a slot counted from 1, so 2 means the type in attr2. In
  // those of getEff it is the type itself.
  const slots = [weapon.attr1, weapon.attr2, weapon.attr3];
  const gains = [
    ...(exclusiveWeaponAttrs.getAttr(rank, level) ?? []).map(
      ({ EffectType, Value }) => [slots[EffectType - 1], Value] as const,
    ),
    ...(exclusiveWeaponAttrs.getEff(attackType, rank, level) ?? []).map(
      ({ EffectType, Value }) => [EffectType, Value] as const,
    ),
  ];
  for (const [type, value] of gains) {
    informOf(`${types.getEffectTypeName(type)} +${withCommas(value)}`);
  }
}
