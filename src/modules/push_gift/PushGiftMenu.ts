import { UIItem } from '@/core/common/UIItem';
import { PUSH_GIFT_TYPE } from '@/core/enum/ActivityEnum';
import { type Point, ref } from '@/engine';
import { PushGiftBtn } from './PushGiftBtn';

/** The entrances to the gifts for money, over the main city. */
export class PushGiftMenu extends UIItem {
  private _levelGiftBtn = ref(PushGiftBtn, 'levelPushGiftBtn');
  private _ruleGiftBtn = ref(PushGiftBtn, 'rulePushGiftBtn');

  override onLoad(): void {
    super.onLoad();
    this._levelGiftBtn.initData(PUSH_GIFT_TYPE.LEVEL);
    this._ruleGiftBtn.initData(PUSH_GIFT_TYPE.RULE);
  }

  /** Position to which the window flies when it closes. */
  get levelWorldPos(): Point {
    return this._levelGiftBtn.node.toWorld();
  }

  get ruleWorldPos(): Point {
    return this._ruleGiftBtn.node.toWorld();
  }
}
