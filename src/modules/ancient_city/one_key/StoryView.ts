import { Account } from '@/cache/account/Account';
import { AncientBattleType, AncientCity } from '@/cache/ancient_city/AncientCity';
import { addFrame, type CommonFirstUIItem } from '@/core/common/CommonFirstUIItem';
import { View } from '@/core/common/View';
import { EventEnum } from '@/core/enum/EventEnum';
import {
  clock,
  ease,
  instantiate,
  Layout,
  Node,
  prefabRef,
  ref,
  ScrollView,
  tween,
} from '@/engine';
import type { Answers } from '@/network/protocol/Protocol';
import type { AncientCityReward } from '@/network/protocol/ProtocolAncientCity';
import { getCostInfo } from '@/static_data/costInfo';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { RewardItem } from '../reward/RewardItem';
import { OneKeyLog } from './OneKeyLog';
import { StoryScene } from './StoryScene';

const SIZE = { width: 1080, height: 660, foot: 100 };
/** Seconds between two events, so that they can be followed. */
const BEAT = 0.35;
const REWARD_SCALE = 0.8;
/** The oldest lines make room for new ones. */
const MOST_LINES = 100;

/**
 * Display of an automatic exploration: the hall with the people there, a log line for each event,
 * and the sum of all finds. The server may be far ahead; requests wait until the earlier events
 * have been shown.
 */
export abstract class StoryView extends View {
  _commonFirstUI = prefabRef();
  _logPfb = prefabRef();
  _rewardPfb = prefabRef();

  protected _bgItem!: CommonFirstUIItem;
  protected _scene = ref(StoryScene, 'scene');
  protected _scroll = ref(ScrollView, 'scroll');
  protected _rewardLayout = ref(Layout, 'reward_bg/list/view/content');

  private _bg = ref(Node, 'bg');
  /** Since when there has been nothing to tell or to ask for: it is the server's turn. */
  protected _silentSince = clock.awake;

  private readonly _beats: (() => void)[] = [];
  private _rest = 0;
  private _request: (() => void) | null = null;
  private _wasSkipping = false;

  protected abstract get _title(): string;

  override onLoad(): void {
    super.onLoad();
    const { battle } = Account.get().role;
    this._wasSkipping = battle.skipReport;
    battle.skipReport = true;
    this._bgItem = addFrame(this._bg, this._commonFirstUI, SIZE);
    this._bgItem.downParent.height = SIZE.foot;
    this._bgItem.title = getText(this._title);
    this._regist();
  }

  override onDestroy(): void {
    super.onDestroy();
    Account.get().role.battle.skipReport = this._wasSkipping;
  }

  protected _regist(): void {
    this.on(EventEnum.ON_ANCIENT_ENTER_SCENE, this.enterScene);
    this.on(EventEnum.ON_ANCIENT_MOVE, this.move);
    this.on(EventEnum.ON_ANCIENT_MEET_NPC, this.meetNpc);
    this.on(EventEnum.ON_ANCIENT_REWARD, this.onReward);
    this.on(EventEnum.ON_ANCIENT_TREASURE, this.onTuresure);
    this.on(EventEnum.ON_ANCIENT_MEET_PLAYER, this.meetPlayer);
    this.on(EventEnum.ON_ANCIENT_MEET_MERCHANT, this.meetMerchant);
    this.on(EventEnum.ON_ANCIENT_MEET_GOLD_MERCHANT, this.meetGoldMerchant);
    this.on(EventEnum.ON_ANCIENT_LOSE_JADE, this.loseJade);
    this.on(EventEnum.ON_ANCIENT_BATTLE_RES, this.onBattleRes);
  }

  // The pace

  override update(seconds: number): void {
    super.update(seconds);
    this._rest -= seconds;
    if (this._rest > 0) {
      return;
    }
    const beat = this._beats.shift();
    const { _request: request } = this;
    if (beat) {
      this._rest = BEAT;
      beat();
    } else if (request) {
      this._request = null;
      request();
    }
    if (beat || request) {
      this._silentSince = clock.awake;
    }
  }

  /** Seconds for which the server has said nothing. */
  protected get _silence(): number {
    return (clock.awake - this._silentSince) / 1000;
  }

  /** Shows something when its turn comes. */
  protected _then(beat: () => void): void {
    this._beats.push(beat);
  }

  /** Goes on like this once everything has been told. There is only one way on: a newer one takes its place. */
  protected _goOn(request: (() => void) | null): void {
    this._request = request;
  }

  // The log

  /** The line says how things are now, and appears in its turn, with what else is to be seen. */
  protected _tell(write: (line: OneKeyLog) => void, show?: () => void): void {
    const node = instantiate(this._logPfb);
    node.active = false;
    write(node.getComponent(OneKeyLog)!);
    const { content } = this._scroll;
    content?.addChild(node);
    if (content && content.children.length > MOST_LINES) {
      content.children[0].destroy();
    }
    this._then(() => {
      node.active = true;
      node.opacity = 0;
      tween(node).to(0.2, { opacity: 255 }, ease.sineOut).start();
      content?.getComponent(Layout)?.updateLayout();
      this._scroll.scrollToBottom(0.2);
      show?.();
    });
  }

  private _tellAll(): void {
    for (const beat of this._beats.splice(0)) {
      beat();
    }
  }

  protected _clearStory(): void {
    this._beats.length = 0;
    this._request = null;
    this._scroll.content?.destroyChildren();
    this._rewardLayout.node.destroyChildren();
  }

  // The sum

  addReward(rewards: readonly AncientCityReward[]): void {
    for (const reward of rewards) {
      const cell = this._cellOf(reward);
      if (cell) {
        cell.showNum += reward.value;
        cell.play();
      } else {
        this._addCell(reward);
      }
    }
  }

  refreshReward(): void {
    for (const cell of this._cells) {
      cell.refresh();
    }
  }

  /** The exploration is over: of what it has found the player keeps what he is given, or nothing at all. */
  protected _keepRewards(given: readonly AncientCityReward[] | null): void {
    this._tellAll();
    for (const reward of given ?? []) {
      const cell = this._cellOf(reward) ?? this._addCell({ ...reward, value: 0 });
      cell.keep(reward.value);
      cell.play();
    }
    for (const cell of this._cells) {
      cell.keep(given ? undefined : 0);
      if (cell.total === 0) {
        cell.node.destroy();
      }
    }
  }

  private get _cells(): RewardItem[] {
    return this._rewardLayout.node.children.flatMap((node) => node.getComponent(RewardItem) ?? []);
  }

  private _cellOf({ cost_type, id }: AncientCityReward): RewardItem | undefined {
    return this._cells.find(({ data }) => data.cost_type === cost_type && data.id === id);
  }

  private _addCell(reward: AncientCityReward): RewardItem {
    const node = instantiate(this._rewardPfb);
    const cell = node.getComponent(RewardItem)!;
    node.scale = REWARD_SCALE;
    cell.init(reward);
    this._rewardLayout.node.addChild(node);
    cell.play();
    return cell;
  }

  // Events

  protected get _floor(): number {
    return AncientCity.instance.sceneData?.cur_layer ?? 1;
  }

  enterScene(): void {
    const { _floor: floor } = this;
    this._then(() => this._scene.arrive(AncientCity.instance.curCityId, floor));
  }

  move(): void {}

  meetNpc(): void {
    this._then(() => this._scene.meet('guard'));
  }

  abstract onReward(): void;

  /** Shows the finds behind a beaten troop. */
  protected _tellSpoils(): void {
    const rewards = AncientCity.instance.rewards?.rewards ?? [];
    // After a lost link the server only repeats that the way is free.
    if (rewards.length > 0) {
      this._tell(
        (line) => line.initNpc(),
        () => {
          this._scene.glow();
          this.addReward(rewards);
        },
      );
    }
  }

  onTuresure(): void {
    const rewards = AncientCity.instance.treasure?.rewards ?? [];
    this._tell(
      (line) => line.initGain('ancientCity.log.treasure', rewards),
      () => {
        this._scene.glow();
        this.addReward(rewards);
      },
    );
  }

  meetPlayer(): void {
    this._then(() => this._scene.meet('rival'));
  }

  meetMerchant(): void {
    this._tellMerchant(false);
  }

  protected _tellMerchant(isBought: boolean): void {
    this._tell(
      (line) => line.initMerchant(isBought),
      () => this._scene.meet('jade_merchant'),
    );
  }

  meetGoldMerchant(): void {
    this._tellGoldMerchant(false);
  }

  protected _tellGoldMerchant(isBought: boolean): void {
    this._tell(
      (line) => line.initGoldMerchant(isBought),
      () => this._scene.meet('gold_merchant'),
    );
  }

  loseJade({ cost_type }: Answers['S_2_C_ANCIENT_CITY_GET_LOSE_JADE']): void {
    const { name } = getCostInfo(cost_type, 1);
    warn('dialog.ancientCity.text64', name, 1);
  }

  onBattleRes({ battle_type, res }: Answers['S_2_C_ANCIENT_CITY_BATTLE_RES']): void {
    const isWon = res !== 0;
    const fight = () => this._scene.fight(isWon);
    if (battle_type === AncientBattleType.PLAYER) {
      this._tell((line) => line.initPlayer(true, isWon), fight);
    } else if (isWon) {
      this._then(fight);
    } else {
      this._tell((line) => line.initDefeat(), fight);
    }
  }
}
