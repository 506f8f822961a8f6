/*
 * Draws the levy tab and turns the player's taps into requests for silver and answers to events.
 * Opening the tab asks for the world area first; its prosperity is stored, then the levy figures
 * are asked for, and their arrival redraws list, events and yield in one pass. After a levy or an
 * answered event the view asks for these figures again instead of adjusting its own numbers. The
 * selected event is held as id, index and node, which have to stay in step.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { countTo } from '@/core/common/countTo';
import { LiveView } from '@/core/common/LiveView';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { writeText } from '@/core/common/writeText';
import { FS_INCOME_TYPE } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { AudioMgr } from '@/core/manager/AudioMgr';
import {
  Button,
  clock,
  instantiate,
  Label,
  Node,
  prefabRef,
  RichText,
  ref,
  setGrey,
  WrapMode,
  withCommas,
} from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { amountOfEvent, silverOfLevy } from '@/rules/levy';
import type { LevyOptionRow } from '@/static_data/CollectionEventConfig';
import { StaticData } from '@/static_data/StaticData';
import { INK } from '@/theme';
import { Formula } from '@/utils/Formula';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { isSameArea } from '@/utils/isSameArea';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { bringSilver } from './bringSilver';
import { EventBox } from './EventBox';
import { inLand, VILLAGES } from './places';
import { Speech } from './Speech';

type LevyInfo = Answers['S_2_C_LOAD_COLLECTION_INFO'];

/**
 * The position in this list is also the row on screen and the number in the text key, so
 * "development" at 2 is labelled by zsxx2. Reordering the names without the texts would put labels
 * beside the wrong values.
 */
const FIGURES = [
  'popularity',
  'residentLevelNum',
  'development',
  'accountLevel',
  'collectionTechLevel',
  'coinageLevel',
  'prosperity',
] as const satisfies readonly (keyof LevyInfo)[];

/** The row of the extreme VIP time's bonus. */
const EXTREME_LEVY = 4;
/** Height of an event's name above its village. */
const ABOVE_VILLAGE = 70;
/** Seconds for which a village answers its lord. */
const REPLY = 3;
/** What a village says stands so far above it. */
const ABOVE_ROOFS = 60;
/** Seconds without an answer after which a choice can be repeated. */
const ANSWER_TIMEOUT = 5;

/** Decision of the player, kept until the answer, as another event may be shown by then. */
interface Choice {
  readonly option: LevyOptionRow;
  /**
   * Index in the event list at the time of the tap; the selection may have moved on when the
   * answer arrives.
   */
  readonly village: number;
  /**
   * Milliseconds of the engine's clock, compared with ANSWER_TIMEOUT times 1000.
   */
  readonly madeAt: number;
}

/** The city in its land at harvest time: what it yields its lord, and who comes before him. */
export class CollectionView extends LiveView {
  protected readonly _question = Protocol.C_2_S_LOAD_COLLECTION_INFO;
  protected readonly _news = Protocol.S_2_C_LOAD_COLLECTION_INFO;
  protected readonly _refusal = 'levy.changed';

  _infoItem = prefabRef();
  _eventItem = prefabRef();

  private _infoList = ref(Node, 'left_bg/info_list');
  private _events = ref(Node, 'svg_event_list/view/content');
  private _btnCollect = ref(Button, 'right_top_bg/btn_collect');
  private _btnForce = ref(Node, 'right_top_bg/btn_force_collect');
  private _effectPlace = ref(Node, 'right_top_bg/collection_effect');
  private _money = ref(Label, 'right_top_bg/collect_money/value');
  private _num = ref(Label, 'right_top_bg/collect_num/value');
  private _cost = ref(RichText, 'right_top_bg/collect_cost/value');
  private _eventBox = ref(EventBox, 'event_box');
  private _land = ref(Node, 'land');
  private _voice = ref(Speech, 'voice');

  private _collectionInfo: LevyInfo | null = null;
  /**
   * Comes with the area message, not with the levy figures, and counts as 0 until then.
   */
  private _weekProsperity = 0;
  /**
   * The yield as last computed by _updateRightInfo. Both the check for room and the message after
   * a levy use it.
   */
  private _collectionCoins = 0;
  private _eventId = 0;
  /**
   * Needed beside the id because two villages may have the same event; the server is told this
   * index.
   */
  private _selectIndex = 0;
  private _selectNode: Node | null = null;
  private _choice: Choice | null = null;
  private readonly _connectionEffect = new SingleEffectNode();

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_WORLD_AREA_INFO, this._areaInfo);
    this.hear(Protocol.S_2_C_COLLECTION, this._onCollection);
    this.hear(Protocol.S_2_C_FORCE_COLLECTION, this._onForceCollection);
    this.hear(Protocol.S_2_C_EVENT_SELECT, this._onEventSelect);
    this.on(EventEnum.UPDATE_COLLECTION_INFO, this._onCollectionInfo);
    this._effectPlace.addChild(this._connectionEffect);
    this._connectionEffect.sample = 20;
    this._connectionEffect.load(`${VexaPath.EFFECT_UI}collection`, false, WrapMode.Normal, false);
  }

  /** The land comes first: levies depend on it. */
  override onTabShown(): void {
    this.watch(Protocol.C_2_S_WORLD_AREA_INFO, { world_area_id: role().worldAreaId });
  }

  // Messages of the server

  /** Other areas are looked at elsewhere. */
  private _areaInfo(area: Answers['S_2_C_WORLD_AREA_INFO']): void {
    if (isSameArea(area.world_area_id, role().worldAreaId)) {
      this._weekProsperity = area.week_prosperity;
      // Asked only now, as _updateRightInfo reads the prosperity when the figures arrive.
      this._ask();
    }
  }

  private _onCollectionInfo(): void {
    this._collectionInfo = role().collectionInfo;
    if (this._collectionInfo) {
      this._initInfo(this._collectionInfo);
    }
  }

  // Display

  private _initInfo(info: LevyInfo): void {
    // Rows are created at the first figures and reused afterwards; only their values change.
    for (const [row, figure] of FIGURES.entries()) {
      const item = this._infoList.children[row] ?? this._addFigure(row);
      const value = item.find('value')?.getComponent(Label);
      if (value) {
        countTo(value, Math.floor(info[figure]));
      }
    }
    // Has to run before _updateEventInfo, which reads the _eventId that is chosen here.
    this._showEvents(info.eventId);
    this._updateRightInfo(info);
    this._updateEventInfo();
  }

  private _addFigure(row: number): Node {
    const item = instantiate(this._infoItem);
    this._infoList.addChild(item);
    item.y = -row * item.height;
    writeText(item, 'name', getText(`zsxx${row}`));
    item.find('bg')!.active = row % 2 === 0;
    return item;
  }

  /** Shows each event over a village; further ones are stacked. */
  private _showEvents(ids: readonly number[]): void {
    this._events.destroyChildren();
    for (const [index, id] of ids.entries()) {
      const entry = instantiate(this._eventItem);
      this._events.addChild(entry);
      // With five villages, event 6 goes to village 1 in storey 1, one entry's height above event
      // 1.
      const { x, y } = inLand(VILLAGES[index % VILLAGES.length]);
      const storey = Math.floor(index / VILLAGES.length);
      entry.setPosition(x, y + ABOVE_VILLAGE + storey * entry.height);
      writeText(entry, 'name', `<${nameOf(id)}>`);
      // The index must equal the entry's place among the children, since _eventClick and
      // _highlight look it up there.
      entry.on('click', () => this._eventClick(id, index), this);
    }
    // The chosen event stays so. Several villages may have the same.
    const place =
      ids[this._selectIndex] === this._eventId ? this._selectIndex : ids.indexOf(this._eventId);
    // If the chosen event has gone, indexOf gives -1 and the first entry is taken. For example,
    // event 2 chosen at index 0 and a new list [1] lead to index 0, event 1.
    const index = Math.max(0, place);
    this._eventId = 0;
    // The old node belonged to the entries just destroyed, so _highlight must not try to darken
    // it. With an empty list the id stays 0, which leaves no event to show.
    this._selectNode = null;
    if (ids.length > 0) {
      this._highlight(ids[index], index);
    }
  }

  private _updateRightInfo(info: LevyInfo): void {
    const { level, extremeVipTime } = role();
    const silver = silverOfLevy(level, info, this._weekProsperity);
    const withFestival = role().getFestivalAddValue(FS_INCOME_TYPE.FS_ADD_LEVY, silver);
    const bonus = Number(StaticData.instance.expower.getItemById(EXTREME_LEVY)?.content ?? 0);
    // The festival's addition comes first, then the VIP factor on the sum, and rounding down last.
    // A sum of 2203 with a bonus of 0.5 would give 3304.5, shown as 3304. Without VIP time the
    // factor is 1.
    this._collectionCoins = Math.floor(withFestival * (extremeVipTime > 0 ? 1 + bonus : 1));

    const { perDayCollectionNum: made, perDayCollectionTotalNum: allowed } = info;
    this._btnCollect.interactable = made < allowed;
    countTo(this._money, this._collectionCoins);
    // Shows what is left, not what was made: 3 of 10 made reads 7/10.
    this._num.text = `${allowed - made}/${allowed}`;
    this._num.node.color = made < allowed ? INK.gold : INK.loss;
    const gold = StringUtil.rich(getText('gold'), 0xffff63);
    this._cost.text = `${info.forceCollectionNeedCoin} ${gold}`;
    // A price of 0 means that no levy can be forced, and _onForeCollect ignores the tap in that
    // case too.
    setGrey(this._btnForce, info.forceCollectionNeedCoin === 0);
  }

  private _updateEventInfo(): void {
    this._eventBox.show(StaticData.instance.collectionEventConfig.getItemById(this._eventId));
  }

  // Levies

  _onBtnCollect(): void {
    if (!this._hasRoom()) {
      return;
    }
    this._connectionEffect.play();
    void AudioMgr.instance.playSfx('5-Collect');
    this._want(Protocol.C_2_S_COLLECTION, {}, Protocol.S_2_C_COLLECTION);
  }

  /**
   * Without figures or with a price of 0 nothing happens. Room is checked before gold, so a player
   * who lacks both is told only about the room.
   */
  _onForeCollect(): void {
    const price = this._collectionInfo?.forceCollectionNeedCoin ?? 0;
    if (price === 0 || !this._hasRoom()) {
      return;
    }
    if (role().gold < price) {
      warn('dialog.collection.error2');
      return;
    }
    this._connectionEffect.play();
    this._want(Protocol.C_2_S_FORCE_COLLECTION, {}, Protocol.S_2_C_FORCE_COLLECTION);
  }

  /**
   * Also warns the player, so it should be asked once per tap. A levy that fills the treasury
   * exactly to the maximum still fits.
   */
  private _hasRoom(): boolean {
    const isFull = role().money + this._collectionCoins > Formula.getMaxCoin();
    if (isFull) {
      warn('dialog.collection.error1');
    }
    return !isFull;
  }

  private _onCollection(answer: Answers['S_2_C_COLLECTION']): void {
    // Told before asking again, because new figures replace _collectionCoins and the message has
    // to name the yield of this levy.
    this._showGetInfo(answer);
    this._ask();
  }

  private _onForceCollection(answer: Answers['S_2_C_FORCE_COLLECTION']): void {
    this._showGetInfo(answer);
    void AudioMgr.instance.playSfx('5-Collect');
    this._ask();
  }

  /** A flag that is 0 says that there has been some. */
  private _showGetInfo(
    flags: Pick<Answers['S_2_C_COLLECTION'], 'isHaveGoldenCoins' | 'isHaveContribute'>,
  ) {
    const coins = withCommas(this._collectionCoins);
    const part = (name: string) => getText(`dialog.collection.${name}`);
    const { isHaveContribute, isHaveGoldenCoins } = flags;
    let texts = [part('levymoney1'), coins, part('levymoney2')];
    // Both flags are 0, so silver came with both extras; this text names the amount twice, after
    // its first and its fourth part.
    if (!isHaveContribute && !isHaveGoldenCoins) {
      const [first, second, third, fourth, last] = [1, 2, 3, 4, 5].map((n) => part(`levyall${n}`));
      texts = [first, coins, second, third, fourth, coins, last];
    } else if (!isHaveContribute || !isHaveGoldenCoins) {
      // Exactly one flag is 0 here. If isHaveContribute is set, the 0 is that of
      // isHaveGoldenCoins, and the text for gold is taken.
      const kind = isHaveContribute ? 'levygoldmoney' : 'levydevotemoney';
      texts = [part(`${kind}1`), coins, part(`${kind}2`), part(`${kind}3`)];
    }
    informOf(texts.join(''));
    bringSilver(this._land);
  }

  // Events

  private _eventClick(id: number, index: number): void {
    // Compares nodes rather than ids, so that one can switch between two villages with the same
    // event.
    if (this._events.children[index] !== this._selectNode) {
      this._highlight(id, index);
      this._updateEventInfo();
    }
  }

  private _highlight(id: number, index: number): void {
    const entry = this._events.children[index];
    // The old entry is darkened before the new one is lit; if both are the same node, it ends up
    // lit.
    for (const [node, isShown] of [
      [this._selectNode, false],
      [entry, true],
    ] as const) {
      const ground = node?.find('bg');
      if (ground) {
        ground.active = isShown;
      }
    }
    this._selectNode = entry;
    this._eventId = id;
    this._selectIndex = index;
  }

  /** Chooses option 1 or 2. */
  _selectOption(_touch: unknown, number: string): void {
    const option = this._eventBox.optionOf(Number(number));
    // A choice made 4 seconds ago still blocks the next; from 5 seconds on another is let through,
    // so that a lost answer doesn't lock the box.
    const isWaiting = this._choice && clock.now - this._choice.madeAt < ANSWER_TIMEOUT * 1000;
    if (!option || isWaiting) {
      return;
    }
    // Stored before the request goes out, as _onEventSelect takes the option and the village from
    // here.
    this._choice = { option, village: this._selectIndex, madeAt: clock.now };
    this._eventBox.check(Number(number));
    void AudioMgr.instance.playSfx('6-Event');
    ask(
      Protocol.C_2_S_EVENT_SELECT,
      {
        selectEventId: Number(number),
        index: this._selectIndex,
      },
      Protocol.S_2_C_EVENT_SELECT,
    );
  }

  private _onEventSelect({ ret }: Answers['S_2_C_EVENT_SELECT']): void {
    // Only 0 means success; with another value no rewards are told and the village stays silent.
    if (ret === 0 && this._choice) {
      const { option, village } = this._choice;
      this._tellRewards(option);
      const { x, y } = inLand(VILLAGES[village % VILLAGES.length]);
      this._voice.node.setPosition(x, y + ABOVE_ROOFS);
      this._voice.say(option.reply, REPLY);
    }
    // Cleared after a refusal as well, which lets the player choose again at once.
    this._choice = null;
    this._eventBox.check(0);
    this._ask();
    // With id 0 the next list finds no earlier choice and opens at its first event.
    this._eventId = 0;
    this._selectIndex = 0;
  }

  /** Shows the rewards in toasts, each with all lines so far. */
  private _tellRewards({ Reward }: LevyOptionRow): void {
    const { types } = StaticData.instance;
    let text = getText('dialog.collection.event.text1');
    for (const reward of Reward) {
      const amount = withCommas(amountOfEvent(reward, role().level));
      // A cost type without a row adds the bare amount.
      text += `${amount}${types.getCostTypeById(reward.costType)?.name ?? ''}`;
      informOf(text);
    }
  }
}

/**
 * Looked up at each use, so the view doesn't hold on to a role of its own.
 */
const role = () => Account.get().role;
const nameOf = (id: number) =>
  StaticData.instance.collectionEventConfig.getItemById(id)?.name ?? '';
