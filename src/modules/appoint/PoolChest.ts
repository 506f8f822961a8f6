/*
 * Switches a chest between its shut and open picture, and lets the card of a single prize rise
 * from it and fade. Setting the pool chooses both pictures, so it has to come before the first
 * opening. The card is kept in a field, through which closing can stop and destroy it at any
 * moment.
 */
import { shine } from '@/core/common/shine';
import { AppointType } from '@/core/enum/TavernEnum';
import {
  Component,
  ease,
  instantiate,
  type Node,
  prefabRef,
  ref,
  Sprite,
  stopTweens,
  tween,
} from '@/engine';
import type { AppointItem } from '@/network/protocol/ProtocolAppoint';
import { showAsyncImage } from '@/utils/asyncPictures';
import { AppointTenItem } from './AppointTenItem';
import { chestOf } from './chestOf';

/** Height to which a prize rises out of the chest, and its size there. */
const RISE = 150;
const SIZE = 0.82;
/** Seconds. */
const RISING = 0.35;
const SHOWN = 1.4;
const FADING = 0.2;

/** The chest of a pool. It opens for a single draw, and shows what was in it. */
export class PoolChest extends Component {
  _cardPb = prefabRef();

  private _lid = ref(Sprite);
  private _pictures = { shut: '', open: '' };
  private _card: Node | null = null;

  set pool(pool: AppointType) {
    const { shut, open } = chestOf(pool);
    const isFinal = pool === AppointType.BT_FINAL;
    this._pictures = { shut, open: isFinal ? 'ui/scenes/draw/chest/final' : open };
    this._close();
  }

  open(record: AppointItem): void {
    // Drops the card of an earlier draw together with its tween, whose last step would otherwise
    // close the chest on the new card.
    this._close();
    showAsyncImage(this._lid, this._pictures.open);
    shine(this._lid.node, '5-Collect');
    const card = instantiate(this._cardPb);
    card.getComponent(AppointTenItem)?.init(record);
    card.scale = 0.2;
    this.node.addChild(card);
    this._card = card;
    // Without another draw the card lasts 0.35 + 1.4 + 0.2 = 1.95 seconds, then the chest shuts.
    tween(card)
      .to(RISING, { y: RISE, scale: SIZE }, ease.backOut)
      .delay(SHOWN)
      .to(FADING, { opacity: 0 })
      .call(() => this._close())
      .start();
  }

  private _close(): void {
    if (this._card) {
      stopTweens(this._card);
      this._card.destroy();
      this._card = null;
    }
    showAsyncImage(this._lid, this._pictures.shut);
  }
}
