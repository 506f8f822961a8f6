/*
 * Shows the details of one general and opens the views that belong to him. Selection events lead
 * to `_showOwned` or `_showRecruit`; both fill the shared parts through `_showPerson` and then
 * write the rows by index. Two fields hold the state: `_generalData` is whoever is shown, while
 * `_source` is set only for an owned general and so decides whether a refresh or the view of
 * attribute sources is possible. Narrow events rewrite only the skill or soldier rows, and broader
 * ones go through `_markStale` to a full refresh. `moduleType` must be set before `start`, which
 * subscribes with it.
 */
import { Account } from '@/cache/account/Account';
import { GeneralFigure } from '@/core/common/GeneralFigure';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { SHOW_TYPE } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { HEAD_MODULE_TYPE } from '@/core/enum/ItemEnum';
import { QUALITY_TYPE } from '@/core/enum/TypeEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import { Node, optionalRef, ProgressBar, ref, refs, Sprite } from '@/engine';
import type { GeneralData, GeneralHolder } from '@/static_data/GeneralData';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { CountUp } from './CountUp';
import { type AttrRow, type AttrSource, GeneralAttrItem } from './GeneralAttrItem';
import { LifeScroll } from './LifeScroll';
import { offersDecomposing } from './offersDecomposing';

/** The titles of the rows. */
const GENERAL_NEW_ATTR = [
  'general.attr.name',
  'general.attr.level',
  'general.attr.leader',
  'general.attr.attack',
  'general.attr.mental',
  'general.attr.power',
  'general.attr.skill',
  'general.attr.skillLevel',
  'general.attr.soldiers',
] as const;
/**
 * Indexes into `_rows`, in the same order as the titles above. Row 0 is the name, which is why
 * counting starts at 1; a new row must be added in both places and in the scene.
 */
const [LEVEL, LEADER, ATTACK, MENTAL, POWER, SKILL, SKILL_LEVEL, SOLDIERS] = [
  1, 2, 3, 4, 5, 6, 7, 8,
];

const { TITLE_YELLOW, WHITE } = ColorConfig;
const STAT_GREEN = 0x11cf6f;
const SOLDIER_GREEN = 0x00ff6c;
/** Up to this level of the player nobody gains insight. */
export const INSIGHT_LIMIT_LEVEL = 30;
/** Position of the activity's button: alone, and below the one for skins. */
const DECOMPOSE_ALONE = 34;
const DECOMPOSE_BELOW = -38;

/** Details of a general. The screen sets `moduleType`, the address of the selection events. */
export class GeneralInfoUI extends UIItem {
  moduleType = HEAD_MODULE_TYPE.NONE;
  /** The nine rows in their order. */
  _rows = refs(GeneralAttrItem);

  private _figure = ref(GeneralFigure, 'headNode/iconSp');
  private _skillIcon = optionalRef(Sprite, 'skillIcon');
  private _soldierBar = optionalRef(ProgressBar, 'soldierBar');
  private _powerCount = optionalRef(CountUp, 'listLayout/5');
  private _life = optionalRef(LifeScroll, 'life');
  private _swornBtn = ref(Node, 'headNode/swornBtn');
  private _insightBtn = ref(Node, 'headNode/insightBtn');
  private _collectBtn = ref(Node, 'headNode/collectBtn');
  private _decomposeBtn = ref(Node, 'headNode/decomposeBtn');
  private _btnShare = ref(Node, 'headNode/btnShare');
  private _attrButton = ref(Node, 'btInfo');
  private _redPoint = ref(Node, 'headNode/swornBtn/red_point');

  private _generalData: GeneralData | null = null;
  /**
   * Null while a recruit is shown, and before anybody is.
   */
  private _source: AttrSource | null = null;

  override onLoad(): void {
    super.onLoad();
    this._rows.forEach((row, index) => {
      row.initItem(getText(GENERAL_NEW_ATTR[index]));
    });
  }

  /**
   * The first three events are heard only under this screen's address, so a selection in another
   * panel does not change this one. The others concern the general's data and are heard regardless
   * of the panel.
   */
  override start(): void {
    const { moduleType } = this;
    this.on(EventEnum.GENERAL_LIST_SELECT_HEAD, this._onSelect, moduleType);
    this.on(EventEnum.GENERAL_FORMATION_LOCATION_SELECT, this._onPlaceSelect, moduleType);
    this.on(EventEnum.GENERAL_RECRUIT_INFO_UPDATE, this._showRecruit, moduleType);
    this.on(EventEnum.GENERAL_UPDATE_SINGLE_GENERAL, this._showOwned);
    this.on(EventEnum.GENERAL_UPDATE, this._markStale);
    this.on(EventEnum.GENERAL_SKILL_UPGRADE, this._onSkillUpgrade);
    this.on(EventEnum.GENERAL_UPDATE_SOLDIERS, this._onSoldiers);
    this.on(EventEnum.GENERAL_DRILL_LVL_UP_EVENT, this._markStale);
    this.on(EventEnum.GENERAL_UPDATE_SWORN_RED_POINT, this._markStale);
  }

  /** Other tabs change what he is worth. */
  override onEnable(): void {
    // Does nothing before the first selection, since there is no source yet.
    this._refresh();
  }

  private _markStale(): void {
    // Puts the redraw off instead of doing it inside the event.
    this.soon(this._refresh);
  }

  private _refresh(): void {
    if (this._source) {
      // Fetches him anew by id, as the shown values may be out of date. If he is no longer in the
      // roster, `_showOwned` gets null and leaves the screen as it is.
      this._showOwned(Account.get().role.general.getGeneralById(this._source.id) ?? null);
    }
  }

  // Shown general

  private _onSelect({ select_node }: { select_node: GeneralHolder }): void {
    this._showOwned(select_node.general_data);
  }

  private _onPlaceSelect({ select_com }: { select_com: GeneralHolder }): void {
    this._showOwned(select_com.general_data);
  }

  private _showOwned(general: GeneralData | null): void {
    if (!general) {
      return;
    }
    const { general: roster } = Account.get().role;
    const totals = roster.getGeneralLeaderAttackMentalById(general.id);
    // Keeps the exact totals together with the id; the rows show them rounded down, and a tap
    // passes on this object.
    this._source = { id: general.id, ...totals };
    this._showPerson(general);
    this._attrButton.active = true;
    this._btnShare.active = true;
    this._swornBtn.active = StaticData.instance.generalLinkCfg.canJieYi(general.id);
    // A single look leaves nothing to choose from, so the button needs at least two.
    const hasLooks = roster.getSkinsByGeneralId(general.id).length > 1;
    this._collectBtn.active = hasLooks;
    const isOnSale = offersDecomposing(general.id);
    this._decomposeBtn.active = isOnSale;
    // Reads the collection button's state, which therefore has to be set first.
    this._decomposeBtn.y = this._collectBtn.active ? DECOMPOSE_BELOW : DECOMPOSE_ALONE;
    this._showStats(totals, this._source);
    this._showSkill(general, general.skill_level);
    this._showSoldiers(general, SOLDIER_GREEN);
    // Reads `_generalData`, so it may only follow `_showPerson`.
    this._showBondNews();
  }

  /** Shows a general who can be recruited, of whom fewer values are known. */
  private _showRecruit(general: GeneralData): void {
    // From here on refreshes and the source button do nothing, so a late update cannot put the
    // previous general back.
    this._source = null;
    this._showPerson(general);
    for (const button of [
      this._attrButton,
      this._swornBtn,
      this._btnShare,
      this._collectBtn,
      this._decomposeBtn,
    ]) {
      button.active = false;
    }
    // Without a source the three rows have nothing to open; the soldier row below names no maximum
    // and cannot be opened either.
    this._showStats(general);
    this._showSkill(general);
    this._set(SOLDIERS, { val: 0, val_color: SOLDIER_GREEN });
  }

  private _showPerson(general: GeneralData): void {
    this._generalData = general;
    this._figure.show(general.generalIconFile);
    const quality = general.general_json?.qualityType ?? QUALITY_TYPE.QUALITY_1;
    // The colours are indexed from 0, so quality 3 takes entry 2. A general without a static row
    // is treated as `QUALITY_1`.
    this._set(0, { val: general.name, val_color: ColorConfig.GENERAL_COLOR[quality - 1] });
    this._set(LEVEL, { val: general.level, val_color: TITLE_YELLOW });
    this._life?.show(general.general_json?.Content?.[0]?.content ?? '');
    const power = Formula.computeGeneralPower(general.id, general);
    this._set(POWER, { val: power, val_color: TITLE_YELLOW });
    // The row already has the final number; the counter runs up to it from the value it was last
    // given.
    this._powerCount?.countTo(power);
    this._insightBtn.active = this._canGainInsight(general);
  }

  private _showStats(
    { leader, attack, mental }: Omit<AttrSource, 'id'>,
    attr_source_data?: AttrSource,
  ): void {
    const row = { val_color: STAT_GREEN, attr_source_data };
    // Fractions are cut off, not rounded: 87.9 is shown as 87.
    this._set(LEADER, { ...row, val: Math.floor(leader) });
    this._set(ATTACK, { ...row, val: Math.floor(attack) });
    this._set(MENTAL, { ...row, val: Math.floor(mental) });
  }

  private _showSkill(
    { skill_id, skill_level, general_json }: GeneralData,
    skill_lvl?: number,
  ): void {
    const skill = StaticData.instance.skill.getSkillById(skill_id);
    // `skill_lvl` travels with the tap to the skill view, while `skill_level` is the number in the
    // next row. Recruits leave the former undefined. An unknown skill shows an empty name.
    this._set(SKILL, {
      val: skill?.name ?? '',
      val_color: TITLE_YELLOW,
      general_id: general_json?.ident,
      skill_id,
      skill_lvl,
    });
    this._set(SKILL_LEVEL, { val: skill_level, val_color: TITLE_YELLOW });
    if (this._skillIcon) {
      showAsyncImage(this._skillIcon, picturePath(skill?.icon));
    }
  }

  private _showSoldiers(general: GeneralData, val_color: number): void {
    const current_soldiers = Account.get().role.general.getGeneralCurrentSoldiers(general);
    const { id: general_id, max_soldiers } = general;
    // The maximum and the id are not displayed; they let a tap open the view for the soldier
    // limit.
    this._set(SOLDIERS, {
      val: current_soldiers,
      val_color,
      current_soldiers,
      max_soldiers,
      general_id,
    });
    if (this._soldierBar) {
      // A share of the maximum: 90 of 100 soldiers fill the bar to 0.9.
      this._soldierBar.progress = current_soldiers / max_soldiers;
    }
  }

  private _set(index: number, row: AttrRow): void {
    this._rows[index].updateAttr(row);
  }

  private _canGainInsight({ general_json: row, isChild }: GeneralData): boolean {
    const { level, purpleGeneralStatus } = Account.get().role;
    // The limit itself is still excluded: level 30 gives false, and 31 is the first that can pass.
    if (!row || isChild || level <= INSIGHT_LIMIT_LEVEL) {
      return false;
    }
    // A status other than 0 closes insight for qualities above `QUALITY_4`; lower ones are
    // unaffected. In either case there must be a `nextId` to become.
    const isClosed = purpleGeneralStatus !== 0 && row.qualityType > QUALITY_TYPE.QUALITY_4;
    return !isClosed && row.nextId > 0;
  }

  // Changes of the general

  private _onSkillUpgrade(general: GeneralData): void {
    if (general.id === this._generalData?.id) {
      this._showSkill(general, general.skill_level);
      // Overwrites the yellow level that `_showSkill` has just written, so the order gives a fresh
      // upgrade its white colour.
      this._set(SKILL_LEVEL, { val: general.skill_level, val_color: WHITE });
    }
  }

  private _onSoldiers(general: GeneralData): void {
    // The event is sent for other generals too; only the one on the screen is redrawn. Yellow sets
    // a changed number apart from the green of a newly shown general.
    if (general.id === this._generalData?.id) {
      this._showSoldiers(general, TITLE_YELLOW);
    }
  }

  private _showBondNews(): void {
    const { showSwornRedPoint } = Account.get().role;
    this._redPoint.active = showSwornRedPoint && (this._generalData?.hasNewBond ?? false);
  }

  // Buttons

  onInsight(): void {
    const general = this._generalData;
    if (!general) {
      return;
    }
    // A general in `inheritCellGenerals` gets a warning instead of the insight view.
    if (Account.get().role.general.inheritCellGenerals.has(general.id)) {
      warn('generalAppoint.error.dunwu');
      return;
    }
    UIManager.instance.open(ViewModule.GENERAL_INSIGHT_VIEW, general);
  }

  onSworn(): void {
    if (this._generalData) {
      UIManager.instance.open(ViewModule.GENERAL_SWORN_VIEW, this._generalData);
    }
  }

  onCollect(): void {
    if (this._generalData) {
      UIManager.instance.open(ViewModule.GENERAL_COLLECTION_VIEW, this._generalData.id);
    }
  }

  onDecompose(): void {
    if (this._generalData) {
      UIManager.instance.open(ViewModule.DEMOTION_TOKEN_CONFIRM_VIEW, null, this._generalData.id);
    }
  }

  onShare(): void {
    if (this._generalData) {
      UIManager.instance.share(this._generalData.id, this._btnShare, SHOW_TYPE.GENERAL);
    }
  }

  onSource(): void {
    // Opens the same view as a tap on one of the three attribute rows, with the same data.
    if (this._source) {
      UIManager.instance.open(ViewModule.GENERAL_ATTR_SOURCE_VIEW, this._source);
    }
  }
}
