/*
 * Shows what the festival improves and lets the player draw the earned gifts one after another.
 * The first `init` finds no record and asks the server for it; the answer is stored, starts the
 * countdown and calls `init` again, which now builds header and body. `_activityInfo` is the
 * shared state: the bonus rows are made from it, and its gift count decides whether a further draw
 * is sent. `update` keeps the clock in step with the countdown held by CDManager.
 */
import { CDManager } from '@/cache/role/CDManager';
import { ask } from '@/core/common/ask';
import { FESTIVAL_GIFT_TYPE } from '@/core/enum/ActivityEnum';
import { EventEnum } from '@/core/enum/EventEnum';
import { ServerRetEnum } from '@/core/enum/ServerRetEnum';
import { REWARD_GOODS_TYPE as Kind, SHOW_DOWN_TIME_TYPE } from '@/core/enum/TypeEnum';
import { addCopy, instantiate, Label, Node, prefabRef, ref } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import { getCostInfo } from '@/static_data/costInfo';
import { Note, OfferNote, Part, Rich, Stripe, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import { congratulate } from '@/utils/congratulate';
import { DateTimeUtil } from '@/utils/DateTimeUtil';
import { getText } from '@/utils/getText';
import { percentOf } from '@/utils/percentOf';
import { warn } from '@/utils/warn';
import { CommonActivityPartBase } from './CommonActivityPartBase';
import { FestivalGifts } from './com/FestivalGifts';
import { tellRefusal, whenRefused } from './com/whenRefused';

const REMAIN_TIME = 'festival_remain_time';
/** The time stands below the title, as on all panels: from the middle of the columns. */
const CLOCK = { x: -195, y: 83 } as const;
/** The texts of the bonuses begin with this one. */
const FIRST_BONUS = 4;
/** Names of the bonuses by their signs. */
const SIGNS = ['征收', '战功', '操练', '军令', '罐子', '装备', '提升', '征战', '马厩'];
/** The rows of the bonuses: where they begin, the room for all, and the most that one takes. */
const BONUSES = { top: 100, height: 196, step: 52 } as const;

/**
 * A gift type that is not listed here gives undefined; the answer to such a draw then brings no
 * congratulation, leaves the count alone and ends the chain of draws.
 */
const GIFTS: Partial<Record<FESTIVAL_GIFT_TYPE, Kind>> = {
  [FESTIVAL_GIFT_TYPE.FS_GF_GESTE]: Kind.MILITARY,
  [FESTIVAL_GIFT_TYPE.FS_GF_SOUL]: Kind.SOULWILL,
  [FESTIVAL_GIFT_TYPE.FS_GF_SILVER]: Kind.COIN,
  [FESTIVAL_GIFT_TYPE.FS_GF_ORDER]: Kind.ORDERS,
};

/** The festival: what it makes better, and the gifts that the player has earned. All of it comes in one record. */
export class FestivalActivityView extends CommonActivityPartBase {
  preFestivalReward = prefabRef();

  private _band = ref(Node, 'reward/header');
  private _board = ref(Node, 'reward/body/view/content');

  /**
   * Null until the first answer; `init` uses this to tell asking from building.
   */
  private _activityInfo: Answers['S_2_C_LOAD_FESTIVAL_INFO'] | null = null;
  /**
   * Null until the header is built. `update` may run before that, which is why `_showRemainTime`
   * checks it.
   */
  private _timer: Label | null = null;
  private _festivalDrawNode: FestivalGifts | null = null;

  override onLoad(): void {
    super.onLoad();
    this.hear(Protocol.S_2_C_LOAD_FESTIVAL_INFO, this._s2cFestivalActivityInfo);
    this.hear(Protocol.S_2_C_DRAW_FESTIVAL_GIFT, this._s2cDrawFestivalActivityReward);
    this.on(EventEnum.FESTIVAL_ACTIVITY_STAT_UPDATE, this._onState);
  }

  override init(): void {
    // Nothing can be built without the record, so the work stops here until
    // `_s2cFestivalActivityInfo` calls `init` again.
    if (!this._activityInfo) {
      this.watch(Protocol.C_2_S_LOAD_FESTIVAL_INFO);
      return;
    }
    this._desc.active = false;
    this._showRewardHeader();
    this._showBody();
  }

  override update(seconds: number): void {
    super.update(seconds);
    this._showRemainTime();
  }

  protected override _showRewardHeader(): void {
    this._showColumns([this._activityInfo?.name ?? '', -240]);
    this._band.addChild(instantiate(<OfferNote name="clock" sign="限时" {...CLOCK} />));
    this._timer = addCopy(this._band, <Text name="timer" color={0x76d4fe} {...CLOCK} />, Label);
    // Fills the new label at once instead of leaving it without a time until the next update.
    this._showRemainTime();
  }

  private _showRemainTime(): void {
    const seconds = CDManager.instance.getCDTime(REMAIN_TIME);
    const time = DateTimeUtil.downTime(seconds, SHOW_DOWN_TIME_TYPE.CHINESE, true, true);
    if (this._timer) {
      this._timer.text = getText('allactivity.remainTime') + time;
    }
  }

  private _showBody(): void {
    // The place in `add` is the kind of the bonus, so it is noted before the zeros are filtered
    // out. For example, [0, 5, 0, 8] leaves kinds 1 and 3, with the signs 战功 and 军令 and text keys
    // ending in 5 and 7.
    const bonuses = (this._activityInfo?.add ?? [])
      .map((share, kind) => ({ share, kind, key: `allactivity.describetion${kind + FIRST_BONUS}` }))
      .filter(({ share }) => share !== 0);
    // Three bonuses keep the full step of 52, since 196 / 3 is about 65; nine shrink it to about
    // 21.8 and still fit the height. Math.max keeps the divisor at 1 for an empty list.
    const step = Math.min(BONUSES.step, BONUSES.height / Math.max(1, bonuses.length));
    // Gives the middle of a row, half a step below its upper edge: with a step of 52 the rows lie
    // at 74, 22 and -30. Stripes and texts both use it, so they stay aligned.
    const rowAt = (index: number) => BONUSES.top - step * (index + 0.5);
    // A new record builds the body again, so the former one has to go first or the two would lie
    // on top of each other.
    this._board.destroyChildren();
    const layout = instantiate(
      <node name="layout" size={[654, 320]} y={-166}>
        <Part part="ui/kit/panelPlain" size={[748, 324]} />
        <Rich text={getText('festival.notice')} color={0xffff99} align="left" x={-346} y={126} />
        {bonuses.map(({ kind }, index) => (
          <Stripe size={[390, step - 4]} x={-151} y={rowAt(index)}>
            <Pic path={`ui/sign/${SIGNS[kind]}`} size={[step * 0.7, step * 0.7]} x={-168} />
          </Stripe>
        ))}
        {bonuses.map(({ key, share }, index) => (
          <Rich
            text={index + 1 + getText(key, percentOf(share))}
            align="left"
            x={-292}
            y={rowAt(index)}
          />
        ))}
        <Note text={getText('allactivity.describetion15')} align="left" x={-346} y={-130} />
      </node>,
    );
    this._board.addChild(layout);
    this._showRewards(layout);
  }

  /**
   * The gift node hangs in the layout and goes with it when the board is cleared;
   * `_festivalDrawNode` has to be set anew for each build, as done here.
   */
  private _showRewards(layout: Node): void {
    const node = instantiate(this.preFestivalReward);
    layout.addChild(node);
    const { current_integral = 0 } = this._activityInfo ?? {};
    this._festivalDrawNode = node.getComponent(FestivalGifts);
    this._festivalDrawNode?.init(current_integral, () => this._drawReward());
    this._showGiftCount();
  }

  private _showGiftCount(): void {
    if (this._festivalDrawNode) {
      this._festivalDrawNode.gifts = this._activityInfo?.current_gift_count ?? 0;
    }
  }

  /** Draws one gift. Its answer asks for the next: one tap empties the sack. */
  private _drawReward(): void {
    // This check ends the chain of draws. With 3 gifts, one tap sends the first request, the
    // answers lower the count to 2, 1 and 0, and the call after the last one sends nothing.
    if ((this._activityInfo?.current_gift_count ?? 0) > 0 && this._isOn()) {
      ask(
        Protocol.C_2_S_DRAW_FESTIVAL_GIFT,
        {},
        Protocol.S_2_C_DRAW_FESTIVAL_GIFT,
        whenRefused(this._activityType, Protocol.S_2_C_FESTIVAL_STAT),
      );
    }
  }

  // Messages of the server

  private _s2cFestivalActivityInfo(info: Answers['S_2_C_LOAD_FESTIVAL_INFO']): void {
    this._activityInfo = info;
    // The former countdown is removed before the new one is set, and both steps come before
    // `init`, whose header reads the remaining time at once.
    CDManager.instance.removeCD(REMAIN_TIME);
    CDManager.instance.setCD(REMAIN_TIME, info.remain_time);
    this.init();
  }

  private _s2cDrawFestivalActivityReward(answer: Answers['S_2_C_DRAW_FESTIVAL_GIFT']): void {
    const kind = GIFTS[answer.gift_type as FESTIVAL_GIFT_TYPE];
    // A refusal leaves before the count is touched, so the gift still counts as undrawn and no
    // further request follows.
    if (answer.ret === ServerRetEnum.FAILED) {
      tellRefusal(this._activityType);
      return;
    }
    if (kind === undefined || !this._activityInfo) {
      return;
    }
    const { desc } = getCostInfo(kind, answer.gift_value);
    congratulate(desc);
    // Has to come before `_drawReward`, which reads this count; otherwise the last gift would be
    // followed by a request for one more.
    this._activityInfo.current_gift_count--;
    this._showGiftCount();
    this._drawReward();
  }

  private _onState(isOn: boolean): void {
    if (!isOn && this.isRunning) {
      warn('activity.over');
    }
  }
}
