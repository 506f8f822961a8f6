/*
 * Draws the end of a battle from one report and then plays it in as a timed entrance. The picture
 * is laid out for a victory; after a defeat or a draw it is mirrored by moving and flipping nodes.
 * The order in start matters: the layout must be final before the entrance reads positions from
 * it, and the rewards must be in place before the deeds ask whether there are any. Hints for more
 * power stay hidden until the progress answer arrives, and fill one of two layouts once. The
 * buttons close the view, replay the battle or share the report.
 */
import { lineTo } from '@/cache/chat/lineTo';
import { EventCenter } from '@/cache/EventCenter';
import { VexaPath } from '@/config/VexaPath';
import { View } from '@/core/common/View';
import { ChatShowType } from '@/core/enum/ChatEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { MOUDLE_TYPE } from '@/core/enum/MoudleEnum';
import { ViewModule } from '@/core/enum/ViewModule';
import { UIManager } from '@/core/manager/UIManager';
import {
  Button,
  ease,
  instantiate,
  Label,
  Node,
  prefabRef,
  ref,
  refs,
  Sprite,
  tween,
} from '@/engine';
import { tellShared } from '@/modules/chat/speak';
import { type RankPowerEntry, RankPowerList, takeWay } from '@/modules/rank/RankPowerList';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import type { Protocol_S2C_RankPowerProgress } from '@/network/protocol/ProtocolRank';
import { showAsyncImage } from '@/utils/asyncPictures';
import type BattleReport from '@/utils/BattleReport';
import type { BattleSide } from '@/utils/BattleReport';
import { BattleUtil } from '@/utils/BattleUtil';
import { getText } from '@/utils/getText';
import { forgetAfterBattle } from './afterBattle';
import { BattleRewardItem } from './BattleRewardItem';
import { bestGenerals } from './bestGenerals';
import { DeedView } from './DeedView';
import { Entrance } from './Entrance';
import { heroOf, type Outcome, outcomeOf, resultPictures } from './outcome';
import { SideLossView } from './SideLossView';
import { Trophy } from './Trophy';

/** Distance by which the texts move left if the winner stands on the right. */
const SHIFT = 480;
/** The cloth of mirrored flags still flies to the right of the pole. */
const CLOTH = 20;
/** Distance by which figures with a higher painted edge stand lower. */
const FOE_DROP = 70;
/**
 * Light to dark grey for the outcome's text after a defeat or a draw; a victory leaves the label's
 * own colours.
 */
const STEEL = [0xf4f8f2, 0xb9c8cc, 0x74868e];
/** A stamp for each share of the own soldiers that was lost at most. */
const APPRAISALS = [
  [0.15, 'battle.result.text4'],
  [0.5, 'battle.result.text5'],
  [1, 'battle.result.text6'],
] as const;
/** Most rewards that lie side by side in full size. */
const REWARDS = 4;
/**
 * Distance between the centres of two rewards in full size; it shrinks with them, so a long row
 * stays 4 * 150 = 600 wide.
 */
const REWARD_STEP = 150;
/**
 * Level of the generals in percent of the player's own, from which other improvements help more.
 */
const WELL_DRILLED = 80;

/** Result of a battle: winner, losses and spoils, and hints for the next fight. */
export class BattleResultView extends View {
  _rewardPrefab = prefabRef();
  /** Hints for more power: below after a victory, in the middle after a defeat. */
  _layouts = refs(Node);

  private _field = ref(Sprite, 'field');
  private _trophies = ref(Node, 'trophies');
  private _hero = ref(Sprite, 'hero');
  private _men = ref(Sprite, 'men');
  private _band = ref(Node, 'band');
  private _stroke = ref(Sprite, 'stroke');
  private _outcome = ref(Label, 'outcome');
  private _stamp = ref(Node, 'stamp');
  private _appraisal = ref(Label, 'stamp/text');
  private _resultInfo = ref(Node, 'result_info');
  private _own = ref(SideLossView, 'result_info/own');
  private _foe = ref(SideLossView, 'result_info/foe');
  private _rewards = ref(Node, 'result_info/rewards');
  private _deeds = ref(Node, 'result_info/deeds');
  private _ways = ref(Node, 'ways');
  private _board = ref(Node, 'ways/board');
  private _buttons = ref(Node, 'result_info/buttons');
  private _shareList = ref(Node, 'result_info/buttons/share_list');

  private _report: BattleReport | null = null;
  /**
   * The layout that waits for its hints: set in start, null again once the first answer has been
   * taken.
   */
  private _layoutNode: Node | null = null;
  private readonly _entrance = new Entrance();

  /**
   * Has to run before start, which leaves the view unfilled without a report.
   */
  override init(report: BattleReport): void {
    this._report = report;
  }

  override start(): void {
    super.start();
    if (!this._report) {
      return;
    }
    const outcome = outcomeOf(this._report);
    const { isWon, isEven, own, foe } = outcome;
    this._showOutcome(outcome);
    this._own.init(own);
    this._foe.init(foe);
    this._showRewards(isWon ? this._report.rewards : []);
    this._showDeeds(outcome);
    // A draw shares the layout of a victory, which _moveBoard has by now moved to the other
    // corner.
    this._layoutNode = this._layouts[isWon || isEven ? 0 : 1] ?? null;
    for (const layout of this._layouts) {
      layout.active = false;
    }
    for (const { node } of this._shareList.getComponentsInChildren(Button)) {
      // The channel is taken from the button's name: a node called 'x_3' shares to channel 3.
      node.on('click', () => this._share(Number(node.name.split('_')[1])), this);
    }
    this.node.on('touch-start', this._finish, this, true);
    this.hear(Protocol.S_2_C_RANK_POWER_PROGRESS, this._onPowerProgress);
    this.watch(Protocol.C_2_S_RANK_POWER_PROGRESS);
    // Last, since the entrance ends at the places the nodes have now, mirrored or not.
    this._enter(isWon);
  }

  // Events

  private _showOutcome(outcome: Outcome): void {
    const { isWon, isEven, own } = outcome;
    const [field, men, stroke] = resultPictures(outcome);
    showAsyncImage(this._field, field);
    showAsyncImage(this._men, men);
    showAsyncImage(this._stroke, stroke);
    this._showHero(outcome);
    const text = isEven ? 'battle.result.text3' : `battle.result.text${isWon ? 1 : 2}`;
    this._outcome.text = getText(text);
    this._stamp.active = isWon;
    if (isWon) {
      this._appraisal.text = getText(appraisalOf(own));
      return;
    }
    // From here on it is a defeat or a draw: isWon is false for both, so a draw is mirrored too.
    this._outcome.gradient = STEEL;
    this._resultInfo.x -= SHIFT;
    for (const { node } of [this._hero, this._men, this._stroke, this._outcome]) {
      node.x = -node.x;
    }
    // Negated rather than set to -1, which keeps the size the figure has in the layout.
    this._hero.node.scaleX = -this._hero.node.scaleX;
    // Flips the trophies as a whole; the letters in them are flipped a second time below, so that
    // they can be read.
    this._trophies.scaleX = -1;
    for (const letter of this._trophies.getComponentsInChildren(Label)) {
      letter.node.scaleX = -1;
    }
    // These letters change sides without being flipped: one at 30 goes to 20 - 30 = -10.
    for (const letter of this._men.node.children) {
      letter.x = CLOTH - letter.x;
    }
    this._stroke.node.scaleX = -1;
    this._band.x = -this._band.x;
    this._band.scaleX = -1;
    if (isEven) {
      this._moveBoard();
    }
  }

  /** After a draw the board with the ways to more power lies in the other corner. */
  private _moveBoard(): void {
    const [ways] = this._layouts;
    this._ways.x = -this._ways.x;
    this._board.x = -this._board.x;
    this._board.scaleX = -1;
    // The row reaches from its own x to its last child, so its far end has to become the near one.
    // A row at 100 whose last child is at 300 covers 100 to 400; it moves to -100 - 300 = -400 and
    // covers -400 to -100.
    ways.x = -ways.x - (ways.children.at(-1)?.x ?? 0);
  }

  /**
   * Sets the winner's figure, the trophies and the letters on the flags. Without a hero all three
   * stay as the layout has them.
   */
  private _showHero(outcome: Outcome): void {
    const hero = heroOf(outcome);
    if (!hero) {
      return;
    }
    showAsyncImage(this._hero, hero.path);
    if (hero.isFoe) {
      this._hero.node.y -= FOE_DROP;
      this._trophies.y -= FOE_DROP;
    }
    const [best] = outcome.deeds;
    const flags = this._trophies.getComponentsInChildren(Trophy);
    // Reversed, so the last flag in the tree gets the first trophy of the leading deed. Flags
    // beyond its trophies get undefined.
    for (const [index, flag] of flags.reverse().entries()) {
      flag.init(best?.trophies[index], outcome.isWon);
    }
    const heroes = outcome.deeds.map(({ unit }) => unit.name);
    const names = [...heroes, ...bestGenerals(outcome.winner).map(({ name }) => name)];
    for (const [index, letter] of this._men.node.getComponentsInChildren(Label).entries()) {
      // Array.from splits by code points, so a character made of two UTF-16 units stays whole.
      // Flags without a name get an empty letter.
      letter.text = Array.from(names[index] ?? '')[0] ?? '';
    }
  }

  /**
   * Centres the rewards about x = 0 and shrinks them if there are more than four. Six get scale 4
   * / 6 and step 100, so they lie from -250 to 250; three keep their full size at -150, 0 and 150.
   */
  private _showRewards(rewards: BattleReport['rewards']): void {
    const scale = Math.min(1, REWARDS / Math.max(1, rewards.length));
    const step = REWARD_STEP * scale;
    for (const [index, reward] of rewards.entries()) {
      const node = instantiate(this._rewardPrefab);
      node.scale = scale;
      node.x = (index - (rewards.length - 1) / 2) * step;
      this._rewards.addChild(node);
      node.getComponent(BattleRewardItem)?.init(reward);
    }
  }

  /** Gives the deciding generals the room of the spoils if there are none. */
  private _showDeeds({ isWon, isEven, deeds }: Outcome): void {
    // Counts the children that _showRewards has just added.
    this._deeds.active = (isWon || isEven) && this._rewards.children.length === 0;
    for (const [index, view] of this._deeds.getComponentsInChildren(DeedView).entries()) {
      const deed = deeds[index];
      view.node.active = deed !== undefined;
      if (deed) {
        view.init(deed, index === 0);
      }
    }
  }

  // Motion

  /** First the winner, then how it ended, what it cost and brought, and the buttons last. */
  private _enter(isWon: boolean): void {
    // The values given to bring are those a node starts from, followed by delay and duration in
    // seconds.
    const entrance = this._entrance;
    // After a victory the figure comes in from the left and the band from the right, otherwise the
    // other way round.
    const side = isWon ? -1 : 1;
    const bring = entrance.bring.bind(entrance);
    bring(this._field.node, { opacity: 0 }, 0, 0.25);
    bring(this._hero.node, { x: this._hero.node.x + 60 * side, opacity: 0 }, 0, 0.25);
    bring(this._men.node, { y: this._men.node.y - 60, opacity: 0 }, 0.15, 0.3);
    bring(this._stroke.node, { scaleX: 0, x: this._stroke.node.x + 440 * side }, 0.25, 0.22);
    bring(this._outcome.node, { scale: 1.8, opacity: 0 }, 0.45, 0.16, ease.sineIn);
    bring(this._stamp, { scale: 2, opacity: 0 }, 0.76, 0.15, ease.sineIn);
    bring(this._band, { x: this._band.x - 1100 * side }, 0.5, 0.25);
    for (const [index, loss] of [this._own, this._foe].entries()) {
      bring(loss.node, { opacity: 0 }, 0.7 + index * 0.08, 0.2);
      loss.count(0.8);
    }
    for (const [index, reward] of this._rewards.children.entries()) {
      bring(reward, { scale: 0.6, opacity: 0 }, 1 + index * 0.08, 0.18, ease.backOut);
    }
    for (const [index, deed] of this._deeds.children.entries()) {
      bring(deed, { x: deed.x + 40, opacity: 0 }, 1 + index * 0.12, 0.25);
    }
    for (const [index, flag] of this._trophies.children.entries()) {
      bring(flag, { scale: 0 }, 1 + index * 0.1, 0.18, ease.backOut);
    }
    bring(this._buttons, { opacity: 0 }, 1.4, 0.2);
    // The jolt begins as the outcome lands, at 0.45 + 0.16 = 0.61 seconds. Its three moves add up
    // to 0, so the view ends where it was.
    tween(this.node).delay(0.61).by(0.03, { x: 6 }).by(0.05, { x: -11 }).by(0.04, { x: 5 }).start();
  }

  /**
   * The counts of both losses run apart from the entrance and have to be ended on their own.
   */
  private _finish(): void {
    this._entrance.finish();
    this._own.finish();
    this._foe.finish();
  }

  // Buttons

  onSure(): void {
    // Hides the battle along with its result, whereas onReplay leaves its view open.
    this.disposeSelf();
    UIManager.instance.hide(ViewModule.BATTLE_VIEW);
  }

  onReplay(): void {
    this.disposeSelf();
    EventCenter.instance.emit(EventEnum.BATTLE_REPLAY);
  }

  private _share(channel: number): void {
    if (!this._report) {
      return;
    }
    const { reportId, address, atker, defenser } = this._report;
    const path = BattleUtil.sendChatBattlePath(reportId, address);
    const content = [path, atker.name, defenser.name].join(',');
    const line = lineTo(channel, content, ChatShowType.PERSONAL_REPORT);
    Connection.get().send(Protocol.C_2_S_CHAT_MSG, line);
    this._shareList.active = false;
    tellShared(channel);
  }

  // Ways to more power

  /** Fills the hints once; later answers would move the buttons under the finger. */
  private _onPowerProgress(totals: Protocol_S2C_RankPowerProgress): void {
    // Emptying the field is what limits this to one answer: a second one finds null and returns.
    const layout = this._layoutNode;
    this._layoutNode = null;
    if (!layout) {
      return;
    }
    const ways = RankPowerList.instance().getMinObjectList(totals);
    // Has to come before the slots are filled, since it changes the order of the ways.
    keepDrillIn(ways, layout.children.length);
    layout.active = ways.length > 0;
    this._board.active = layout.active && layout === this._layouts[0];
    for (const [index, slot] of layout.children.entries()) {
      this._showWay(slot, ways[index]);
    }
  }

  private _showWay(slot: Node, way?: RankPowerEntry): void {
    slot.active = way !== undefined;
    const icon = slot.getComponentInChildren(Sprite);
    const label = slot.getComponentInChildren(Label);
    if (way && icon && label) {
      showAsyncImage(icon, `${VexaPath.IMAGES_UI}power_up/${way.icon}`);
      label.text = getText(way.title);
      // onSure comes before takeWay, so the result and the battle are closed when the way is
      // taken.
      slot.on('click', () => {
        forgetAfterBattle();
        this.onSure();
        takeWay(way);
      });
    }
  }
}

/**
 * The bounds rise, so the first that fits is the narrowest: 120 of 1000 soldiers lost are 0.12 and
 * give text4, 300 give text5, 900 give text6. Dividing by at least 1 covers a side without
 * soldiers; a share above 1 gives an empty text.
 */
function appraisalOf(side: BattleSide): string {
  const share = side.getBattleLosses() / Math.max(1, side.soldiers);
  return APPRAISALS.find(([most]) => share <= most)?.[1] ?? '';
}

/** Levels decide most battles: while the generals lag behind, their drill is among the ways that are shown. */
function keepDrillIn(ways: RankPowerEntry[], shown: number): void {
  const place = ways.findIndex(({ module }) => module === MOUDLE_TYPE.MOUDLE_GENERAL_DRILL);
  if (place >= shown && ways[place].rate < WELL_DRILLED) {
    // With 3 slots, a drill at index 5 with rate 60 is taken out and put in at 2, the last slot;
    // the way that was there slides to 3 and is no longer shown.
    ways.splice(shown - 1, 0, ...ways.splice(place, 1));
  }
}
