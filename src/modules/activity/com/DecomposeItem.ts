/*
 * Fills a row with a general's picture, name, price and share returned, and passes a tap on to the
 * caller. Texts come from the static table and `discountOf`, the state from the player's activity
 * record.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { Label, Picture, ref } from '@/engine';
import { discountOf } from '@/modules/general/demotion/discountOf';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { KitSprite, OfferState, QUALITY_INK } from '@/theme';
import { getText } from '@/utils/getText';

/** A general who can begin anew, on what terms. */
export class DecomposeItem extends UIItem {
  private _offer = ref(OfferState, '.');
  private _quality = ref(KitSprite, 'goods/head/quality');
  private _icon = ref(Picture, 'goods/head/icon');
  private _name = ref(Label, 'goods/name');
  private _price = ref(Label, 'goods/price');
  private _return = ref(Label, 'goods/return');

  /**
   * Does nothing until `show` has run, so `onGo` can call it without a check.
   */
  private _go: () => void = () => {};

  show(generalId: number, go: () => void): void {
    this._go = go;
    const row = StaticData.instance.general.getItemById(generalId);
    const { gold, percent } = discountOf(generalId);
    // A general missing from the table gets quality 0 and an empty name.
    const quality = row?.qualityType ?? 0;
    this._quality.part = `ui/kit/cells/${quality}`;
    this._icon.path = picturePath(row?.icon);
    this._name.text = row?.name ?? '';
    this._name.node.color = QUALITY_INK[quality];
    // A price of 0 is falsy, so the row reads the text for free instead of a number.
    this._price.text = gold || getText('price.free');
    this._return.text = `${percent}%`;
    // Without a record the list is empty and the row stays waiting.
    const { generalId: demoted = [] } =
      Account.get().role.activity.getActivityDecomposeData() ?? {};
    this._offer.state = demoted.includes(generalId) ? 'got' : 'waiting';
  }

  onGo(): void {
    this._go();
  }
}
