/*
 * Shows a draw of ten from the falling chest to the prizes. Once the picture of the shut chest has
 * loaded, the chest drops, gives way to the open one and the request is sent; the answer arrives
 * as an event and is handed to the reveal. Further tens skip the chest and start at the question
 * of payment. If another draw is still running, _isDue remembers this one until an event allows a
 * new attempt.
 */
import { Account } from '@/cache/account/Account';
import { UIView } from '@/core/common/UIView';
import { EventEnum } from '@/core/enum/EventEnum';
import { AppointType } from '@/core/enum/TavernEnum';
import { Button, ease, Label, Node, ref, Sprite, type Toggle, tween } from '@/engine';
import type { Protocol_C2S_APPOINT_ITEM } from '@/network/protocol/ProtocolAppoint';
import { TEN } from '@/rules/appoint';
import { showAsyncImage } from '@/utils/asyncPictures';
import { CCUtil } from '@/utils/CCUtil';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';
import { appointTokens, askForTen } from './askForTen';
import { chestOf } from './chestOf';
import { PrizeReveal } from './com/PrizeReveal';
import { tellPrize } from './prizes';

const FALL_SECONDS = 0.2;
const BEAM_SECONDS = 0.2;

/** Ten draws at once: the chest comes down and opens, and all that was in it flies out. */
export class AppointTen extends UIView {
  private _boxMove = ref(Sprite);
  private _box = ref(Sprite);
  private _beams = ref(Node);
  private _reveal = ref(PrizeReveal, 'prizes');
  private _tenAppoint = ref(Label);
  private _appointToken = ref(Node);
  private _continue = ref(Button);
  private _confirm = ref(Button);
  private _skipText = ref(Label, 'skip/skip_text');

  private _type = AppointType.BT_SILVER;
  /** The draw that was agreed to waits for the answer to another one. */
  private _isDue = false;

  override init(type: AppointType): void {
    this._type = type;
    const title = getText('dialog.appoint.text12');
    this._tenAppoint.text = title;
    CCUtil.btnName(this._continue, title);
    CCUtil.btnName(this._confirm, getText('dialog.appoint.ok'));
    this._skipText.text = getText('politics.skipAnimal');
    const { shut, open } = chestOf(type);
    showAsyncImage(this._box, open);
    // The fall starts from the load callback, so the chest is not seen dropping without its
    // picture.
    showAsyncImage(this._boxMove, shut, () => this._dropChest());
    this._showToken();
  }

  override onLoad(): void {
    super.onLoad();
    this.on(EventEnum.ON_APPIONT_ITEM, this.appointItemAck);
    this.on(EventEnum.ON_APPIONT_INFO, this._drawIfDue);
    this.on(EventEnum.GENERAL_FEAST_RESOURCES_INFO, this._showToken);
  }

  // Buttons

  /** Ten more, without another chest. */
  appoint(): void {
    // While a draw is running the player is not even asked to pay for the next.
    if (Account.get().role.appoint.isDrawing) {
      return;
    }
    askForTen(this._type, () => this._draw());
  }

  confirm(): void {
    // The rest must be told before the window goes, as the reveal goes with it.
    this._reveal.tellRest();
    this.disposeSelf();
  }

  skipAnim({ isChecked }: Toggle): void {
    this._reveal._skipAnim = isChecked;
  }

  // The draw

  private _dropChest(): void {
    const { node } = this._boxMove;
    // Ends at the place of the open chest, so that the swap below does not jump.
    tween(node)
      .to(FALL_SECONDS, this._box.node.position, ease.sineIn)
      .call(() => {
        node.active = false;
        this._box.node.active = true;
        this._draw();
      })
      .start();
  }

  private _draw(): void {
    const { appoint } = Account.get().role;
    // Read before the request, which may itself change isDrawing. If another draw is running, this
    // one is marked as due.
    this._isDue = appoint.isDrawing;
    appoint.appointItemReq(this._type, 1);
  }

  private _drawIfDue(): void {
    // Each attempt sets the mark anew in _draw, so it remains only while another draw is still in
    // the way.
    if (this._isDue) {
      this._draw();
    }
  }

  appointItemAck(request: Protocol_C2S_APPOINT_ITEM | null): void {
    // Leaves out single draws, other pools and a null request, whose cost_type is undefined. Such
    // an answer may still mean that the way is free for a draw that is due.
    if (request?.cost_type !== this._type || request.is_auto !== 1) {
      this._drawIfDue();
      return;
    }
    const { items } = Account.get().role.appoint;
    this._showToken();
    // The callback gets a position, which is looked up in the items taken from this answer.
    this._reveal.reveal(items, (index) => tellPrize(items[index]));
    if (items.length > 0) {
      this._shineOut();
    } else {
      warn('appoint.refused');
    }
  }

  private _shineOut(): void {
    // Set back each time, because the beams are still at full height after an earlier ten.
    this._beams.scaleY = 0;
    this._beams.opacity = 255;
    tween(this._beams).to(BEAM_SECONDS, { scaleY: 1 }, ease.sineOut).start();
  }

  private _showToken(): void {
    // The token sign belongs to the final pool alone and needs the full ten: 9 tokens hide it, 10
    // show it.
    this._appointToken.active = this._type === AppointType.BT_FINAL && appointTokens() >= TEN;
  }
}
