import type { StarActivity } from '@/cache/seven_star_box/StarBox';
import { ask } from '@/core/common/ask';
import { shine } from '@/core/common/shine';
import { UIView } from '@/core/common/UIView';
import { Button, Label, type Layer, Node, Picture, ref } from '@/engine';
import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';
import { getText } from '@/utils/getText';
import { informOf } from '@/utils/inform';
import { markedText } from '@/utils/markedText';

export enum SEVENSTAR_BOX_CHEST_STARE {
  NONE = 0,
  CLOSE = 1,
  CAN_OPEN = 2,
  HAS_OPEN = 3,
}
const { NONE, CAN_OPEN, HAS_OPEN } = SEVENSTAR_BOX_CHEST_STARE;

/** Chest that opens once enough gold has been spent on keys. */
export class SevenStarBoxChestItem extends UIView {
  // A drag that starts on the chest scrolls the list.
  override isStopEvent = false;

  /** Folders with the pictures of a shut and an open chest, by the chest's place. */
  _bgFrames: readonly string[] = [];

  private _close = ref(Node, 'close');
  private _closeBtn = ref(Button, 'close/btn');
  private _closed = ref(Picture, 'close/picture');
  private _open = ref(Picture, 'open');
  private _openPoint = ref(Node, 'openPoint');
  private _openbg = ref(Node, 'openbg');
  private _select = ref(Node, 'select');
  private _redPoint = ref(Node, 'red_point');
  private _infoPanel = ref(Node, 'itemInfoPanel');
  private _info = ref(Label, 'itemInfoPanel/label');

  private _curState = NONE;
  private _index = -1;
  /** Gold in the chest, and the gold that has to be spent. */
  private _dataArr: readonly number[] = [];
  private _curActivityType!: StarActivity;
  private _air!: Layer;

  override onLoad(): void {
    super.onLoad();
    this.node.on('touch-start', this._showInfo, this, true);
    this.node.on('touch-end', this._hideInfo, this, true);
    this.node.on('touch-cancel', this._hideInfo, this, true);
  }

  override onDisable(): void {
    this._hideInfo();
  }

  /** Layer above the list for the chest's labels, which cross the list's edge. */
  set air(air: Layer) {
    this._air = air;
  }

  loadData(
    activityType: StarActivity,
    state: SEVENSTAR_BOX_CHEST_STARE,
    index: number,
    entry?: readonly number[],
  ): void {
    const isOpened = this._curState === CAN_OPEN && state === HAS_OPEN;
    this._curActivityType = activityType;
    this._curState = state;
    this._index = index;
    if (entry) {
      this._dataArr = entry;
      this._info.text = getText('sevenstar.hint.desc5') + entry[0];
    }
    const frame = this._bgFrames[index % this._bgFrames.length];
    this._closed.path = frame;
    this._open.path = `${frame}/open`;
    this._showState();
    if (isOpened) {
      shine(this.node);
      informOf(markedText('sevenstar.hint.desc3', this._dataArr[0]));
    }
  }

  onOpen(): void {
    if (this._curState !== CAN_OPEN || this._dataArr.length === 0) {
      return;
    }
    this._closeBtn.interactable = false;
    const { _curActivityType: activityType, _index: index } = this;
    ask(
      Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_OPEN_CHEST,
      { activityType, index, isPay: 0 },
      Protocol.S_2_C_ACTIVITY_ROTARY_DRAW_THIRD_LOAD,
      { onRefusal: () => this.isValid && this._showState() },
    );
    // An opened chest has no answer of its own, so its state is asked for.
    Connection.get().send(Protocol.C_2_S_ACTIVITY_ROTARY_DRAW_LOAD, { activityType });
  }

  private _showState(): void {
    const canOpen = this._curState === CAN_OPEN;
    const isOpen = this._curState === HAS_OPEN;
    this._close.active = !isOpen;
    this._closeBtn.interactable = canOpen;
    this._open.node.active = isOpen;
    this._openPoint.active = canOpen || isOpen;
    this._openbg.active = isOpen;
    this._select.active = canOpen;
    this._redPoint.active = canOpen;
  }

  private _showInfo(): void {
    if (this._curState !== HAS_OPEN && !this._infoPanel.active) {
      this._infoPanel.active = true;
      this._air.take(this._infoPanel);
    }
  }

  private _hideInfo(): void {
    if (this._infoPanel.active) {
      this._air.giveBack(this._infoPanel);
      this._infoPanel.active = false;
    }
  }
}
