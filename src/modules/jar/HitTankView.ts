/*
 * Joins the page's head to the stall: the head gets the stall's tension, the exit action and the
 * two currencies to show. Leaving tells the server first, then the listeners in the client, and
 * disposes of the view last.
 */
import { EventCenter } from '@/cache/EventCenter';
import { CommonHeadView } from '@/core/common/CommonHeadView';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { JarStall } from './JarStall';

/** The stall at the fair where jars are broken for what is in them. */
export class HitTankView extends UIView {
  private _head = ref(CommonHeadView, 'head/common_head_ui');
  private _stall = ref(JarStall, 'clickBox');

  override onLoad(): void {
    super.onLoad();
    // Passed as a function, so the stall's state is read at each call, not fixed at loading.
    this._head.isTense = () => this._stall.isTense;
    this._head.initData(
      () => this.exitBtnClick(),
      [REWARD_GOODS_TYPE.COIN, REWARD_GOODS_TYPE.GOLD],
    );
  }

  exitBtnClick(): void {
    Connection.get().send(Protocol.C_2_S_PLAY_JAR_LEAVE);
    EventCenter.instance.emit(EventEnum.HIT_TANK_LEAVE);
    this.disposeSelf();
  }
}
