/*
 * Turns touches on one button into attribute points for the chosen general. A touch opens a press,
 * the scheduled step gathers points in it and previews them in the general's row, and the release
 * adds a last step and hands the sum to the tavern. Until then nothing has been given, so a
 * cancelled press only needs its row redrawn. Events bring the new figures, which refresh the
 * pools, the limit and the row. The chosen general, the current press and the last sort order are
 * the state that these paths share.
 */
import { Account } from '@/cache/account/Account';
import type { Tavern } from '@/cache/tavern/Tavern';
import { VexaPath } from '@/config/VexaPath';
import { ReuseScrollCtl, ScrollReuseData } from '@/core/common/ReuseScrollCtl';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { SUPREMACY_FUNTION_TYPE } from '@/core/enum/SupremacyEnum';
import { EFFECT_TYPE } from '@/core/enum/TypeEnum';
import {
  instantiate,
  Label,
  Node,
  prefabRef,
  ref,
  ScrollView,
  Toggle,
  WrapMode,
  withCommas,
} from '@/engine';
import { FeastGuest } from '@/modules/general/feast/FeastGuest';
import { LESSONS } from '@/rules/tavern';
import type { GeneralData } from '@/static_data/GeneralData';
import { KitButton } from '@/theme';
import { getText } from '@/utils/getText';
import { outOf } from '@/utils/outOf';
import { warn } from '@/utils/warn';
import { TavernGeneralItem } from './TavernGeneralItem';

/** The attributes in the order of their toggles, and the text before the player's points of each. */
const SUBJECTS = [
  { type: EFFECT_TYPE.LEADER, text: 'dialog.awardNew.text2' },
  { type: EFFECT_TYPE.ATTACK, text: 'dialog.awardNew.text3' },
  { type: EFFECT_TYPE.MENTAL, text: 'dialog.awardNew.text4' },
  { type: EFFECT_TYPE.MILITARY_STRENGTH, text: 'dialog.awardNew.text1' },
];

/** Seconds that the button is held until it gives more, and from then on between two steps. */
const HOLD = 1;
/**
 * After the first second, a step every 0.05 s makes about 20 steps a second.
 */
const REPEAT = 0.05;

/** The old master keeps the seat until somebody is chosen. */
const MASTER = 'tavern_huangshi';

/** Points that a finger on the button has gathered, for whom and of what. */
interface Press {
  /**
   * Taken when the press starts, so the points stay with this general whatever is chosen
   * meanwhile.
   */
  readonly general: GeneralData;
  /**
   * Null when no toggle was checked; such a press gathers nothing.
   */
  readonly type: EFFECT_TYPE | null;
  /**
   * Gathered but not yet given: the tavern's pool still contains them, so each check compares the
   * pool with this sum.
   */
  points: number;
}

/** Gives the points that the player has won in the tavern to his generals. */
export class TavernGeneralUI extends UIView {
  _itemPrefab = prefabRef();

  /**
   * Toggle names count from 1 and SUBJECTS from 0: toggle1 belongs to the first entry, LEADER.
   */
  private _toggles = SUBJECTS.map((_, index) => ref(Toggle, `subjects/toggle${index + 1}`));
  private _pools = SUBJECTS.map((_, index) => ref(Label, `subjects/toggle${index + 1}/name`));
  private _generalScroll = ref(ReuseScrollCtl, 'generalScroll');
  private _btnSure = ref(KitButton, 'btnSure');
  private _btnClose = ref(Node, 'head/btnClose');
  private _pupil = ref(FeastGuest, 'pupil');
  private _pupilName = ref(Label, 'pupilName');
  private _invitation = ref(Node, 'invitation');
  private _limit = ref(Label, 'limit');
  private _sucAni = ref(Node, 'sucAni');

  /**
   * An array of its own, so that sorting leaves the role's map in its order.
   */
  private _generals: GeneralData[] = [];
  /**
   * Attribute of the last sorting; null forces the next load to sort again.
   */
  private _sortedBy: EFFECT_TYPE | null = null;
  private _chosen: GeneralData | null = null;
  /**
   * Exists from an accepted touch until its release or cancellation.
   */
  private _press: Press | null = null;
  /**
   * Made at the first load and reused for every later order of the list.
   */
  private _list: ScrollReuseData | null = null;

  override onLoad(): void {
    super.onLoad();
    this._generals = [...Account.get().role.general.generalList.values()];
    this._btnClose.on('click', this.disposeSelf, this);
    const { node: button } = this._btnSure;
    button.on('touch-start', this._onClickSureStart, this);
    button.on('touch-end', this._onClickSureEnd, this);
    // A cancelled touch gives nothing, unlike touch-end, which gives what was gathered.
    button.on('touch-cancel', this._dropPress, this);
    this.on(EventEnum.GENERAL_LOAD_FINISHED, this._onGenerals);
    this.on(EventEnum.TAVERN_GENERAL_ADD_ATTR, this._onGeneralAddAttr);
    this.on(EventEnum.TAVERN_ATTRI_ADD, this._celebrate);
    this.on(EventEnum.TAVERN_UPDATE_ATTR_PANEL, this._onPoints);
  }

  override start(): void {
    super.start();
    this._sucAni.active = false;
    this._pupil.show(MASTER);
    this._loadTotalStatus();
    this._loadGeneralList();
    // Nobody is chosen yet, so this locks the button until a row is tapped.
    this._checkBtnEnable();
  }

  /** The prefab's toggles call this. */
  onSubject(): void {
    // Reloads the rows only if the attribute has changed; the limit is refreshed in either case.
    this._loadGeneralList();
    this._showLimit();
  }

  private get _tavern(): Tavern {
    return Account.get().role.tavern;
  }

  /** The attribute that is chosen, if any is. */
  private get _subject(): EFFECT_TYPE | null {
    // With no toggle checked the index is -1, the lookup yields undefined and the result is null.
    const index = this._toggles.findIndex(({ isChecked }) => isChecked);
    return SUBJECTS[index]?.type ?? null;
  }

  // Display

  private _loadTotalStatus(): void {
    for (const [index, { type, text }] of SUBJECTS.entries()) {
      this._pools[index].text = getText(text) + withCommas(this._tavern.getPoints(type));
    }
    this._showLimit();
  }

  /** Shows the general's remaining limit for the selected attribute. */
  private _showLimit(): void {
    // Falls back to LEADER without a checked toggle, as the sorting does, so that limit and list
    // agree.
    const lesson = LESSONS.get(this._subject ?? EFFECT_TYPE.LEADER);
    const general = this._chosen;
    // The cap grows with reincarnations: 3 of them at a rate of 10 allow 30 points, shown against
    // those already taught.
    this._limit.text =
      general && lesson
        ? outOf(general[lesson.taught], general.reincarnation_times * lesson.rate)
        : getText('createAccount.notice.select');
  }

  private _loadGeneralList(): void {
    const subject = this._subject ?? EFFECT_TYPE.LEADER;
    const own = LESSONS.get(subject)?.own;
    // An unchanged attribute leaves the list alone.
    if (subject !== this._sortedBy && own) {
      this._sortedBy = subject;
      // Highest value first, by the general's own attribute and not by the points from the tavern.
      this._generals.sort((one, other) => other[own] - one[own]);
      this._loadScrollData();
    }
  }

  private _onGenerals(): void {
    this._generals = [...Account.get().role.general.generalList.values()];
    // The new array is unsorted, so the remembered order no longer holds and the same attribute
    // must sort again.
    this._sortedBy = null;
    this._loadGeneralList();
    this._showLimit();
  }

  private _loadScrollData(): void {
    this._list ??= this._makeList();
    this._list.totalDataList = this._generals;
    this._generalScroll.createScroll(this._list);
  }

  private _makeList(): ScrollReuseData {
    const row = instantiate(this._itemPrefab);
    // This row is the list's template and is created here, so the view also destroys it at its
    // end.
    this.atEnd(() => row.destroy());
    const list = new ScrollReuseData(null, this._fillRow, row.height);
    list.subItem = row;
    return list;
  }

  /**
   * Sets choice and light along with the data on each fill, because a row node can have shown
   * another general before.
   */
  private readonly _fillRow = (node: Node, general: GeneralData): void => {
    const row = node.getComponent(TavernGeneralItem);
    row?.initData(general, this._selItemCallBack);
    row?.showSel(general.id === this._chosen?.id);
    row?.light(this._subject);
  };

  private get _rows(): TavernGeneralItem[] {
    const nodes = this._generalScroll.getComponent(ScrollView)?.content?.children ?? [];
    // Children without the row component are skipped; a missing scroll view or content gives an
    // empty list.
    return nodes.flatMap((node) => node.getComponent(TavernGeneralItem) ?? []);
  }

  private readonly _selItemCallBack = (_node: Node, chosen: TavernGeneralItem): void => {
    for (const row of this._rows) {
      row.showSel(row === chosen);
    }
    // Must precede the two calls below, which both read the chosen general.
    this._chosen = chosen.generalData;
    this._checkBtnEnable();
    this._showLimit();
    if (this._chosen) {
      this._pupil.show(this._chosen.generalIconFile);
      this._pupilName.text = this._chosen.name;
      this._invitation.active = false;
    }
  };

  private _checkBtnEnable(): void {
    this._btnSure.interactable = this._chosen !== null;
  }

  /** The row of a general, unless it is out of view. */
  private _rowOf(general: GeneralData): TavernGeneralItem | undefined {
    // Compares ids, not objects, because an update can replace a general's data object.
    return this._rows.find(({ generalData }) => generalData?.id === general.id);
  }

  // Giving: a tap gives a little, and a finger that stays gives more and more.

  private _onClickSureStart(): void {
    const general = this._chosen;
    if (!general || !this._btnSure.interactable) {
      return;
    }
    // Refused before a press exists, so the touch-end that follows finds nothing to give.
    if (general.mirror_id > 0) {
      warn('generalAppoint.error.att');
      return;
    }
    this._press = { general, type: this._subject, points: 0 };
    // The first scheduled step waits for HOLD; a shorter tap gets its only step from
    // _onClickSureEnd.
    this.schedule(this._doScheduleAdd, REPEAT, Infinity, HOLD);
  }

  private readonly _doScheduleAdd = (): void => {
    const press = this._press;
    if (press?.type && this._checkCanAddAttr(press)) {
      const step = LESSONS.get(press.type)?.step ?? 0;
      // The last step shrinks to what the pool has left: with a step of 5 and 12 points in the
      // pool, and the limit far off, the sum runs 5, 10, 12.
      press.points += Math.min(step, this._tavern.getPoints(press.type) - press.points);
      // Changes the row's text only. A row out of view is skipped while the points go on
      // gathering.
      this._rowOf(press.general)?.setValByType(press.type, press.points);
    }
  };

  private _checkCanAddAttr({ general, type, points }: Press): boolean {
    const lesson = type && LESSONS.get(type);
    if (!lesson) {
      return false;
    }
    const most = general.reincarnation_times * lesson.rate;
    // Both comparisons include the gathered points. At a cap of 30, 28 taught and 2 gathered stop
    // the press, as does a pool of 2.
    return general[lesson.taught] + points < most && this._tavern.getPoints(type) > points;
  }

  private _onClickSureEnd(): void {
    // Comes before every return, so that no exit leaves the timer running.
    this.unschedule(this._doScheduleAdd);
    if (!this._chosen) {
      warn('createAccount.notice.select');
      return;
    }
    const { supremacy } = Account.get().role;
    if (this._press && supremacy.isFunctionOpen(SUPREMACY_FUNTION_TYPE.TAVERN_GOD)) {
      // Gives a short tap its one step, and a long press one more. It has to run before the sum is
      // handed over.
      this._doScheduleAdd();
      this._doAddAttr(this._press);
    }
    // Also reached when the function is closed: the press is then discarded and its preview
    // undone.
    this._dropPress();
  }

  private _doAddAttr({ general, type, points }: Press): void {
    // A press at the limit or with an empty pool has gathered 0 and makes no call.
    if (type && points > 0) {
      this._tavern.givePoints(general, type, points);
    }
  }

  /** Whatever has not been given is no longer shown as if it had. */
  private _dropPress(): void {
    this.unschedule(this._doScheduleAdd);
    if (this._press) {
      const { general } = this._press;
      this._press = null;
      // Without a callback initData keeps the row's earlier one, and it writes the values with no
      // pending points.
      this._rowOf(general)?.initData(general);
      this._checkBtnEnable();
    }
  }

  // Answers

  /** Updates the points, which the server may have returned. */
  private _onPoints(): void {
    this._loadTotalStatus();
    // A redraw during a press would wipe the pending points from the row.
    if (this._chosen && !this._press) {
      this._rowOf(this._chosen)?.initData(this._chosen);
    }
  }

  private _onGeneralAddAttr({ generalId }: { generalId: number }): void {
    const general = Account.get().role.general.generalList.get(generalId);
    const index = this._generals.findIndex(({ id }) => id === generalId);
    // A general missing from the role or from this list is ignored, without a celebration.
    if (!general || index < 0) {
      return;
    }
    // Keeps the sorted position even if the attribute has grown; the order changes at the next
    // sorting.
    this._generals[index] = general;
    if (this._chosen?.id === generalId) {
      // The limit and the next press read this object, so it has to follow the update before
      // _celebrate shows the limit.
      this._chosen = general;
      this._rowOf(general)?.initData(general);
    }
    this._celebrate();
  }

  private _celebrate(): void {
    this._showLimit();
    this._pupil.toast();
    const effect = new SingleEffectNode();
    // start() hid this node, so it is shown before the effect plays in it.
    this._sucAni.active = true;
    this._sucAni.addChild(effect);
    effect.load(`${VexaPath.EFFECT_TAVERN}QT099`, true, WrapMode.Normal);
  }
}
