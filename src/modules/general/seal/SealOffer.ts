/*
 * Offers one ordinary seal for gold. A call of open stores the seal and fills in picture, price,
 * progress and effects; onBuy checks the lord's level and gold for that stored seal, asks him to
 * confirm and then buys through buySeal. Closing only hides the node, so the seal stays stored
 * until another is opened.
 */
import { Account } from '@/cache/account/Account';
import { UIItem } from '@/core/common/UIItem';
import { ColorConfig } from '@/core/config/ColorConfig';
import { Label, Node, RichText, ref, Sprite } from '@/engine';
import type { MedalInfo } from '@/network/protocol/ProtocolEquipment';
import { picturePath } from '@/static_data/picturePath';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import { MessageBox } from '@/utils/MessageBox';
import { StringUtil } from '@/utils/StringUtil';
import { warn } from '@/utils/warn';
import { buySeal, hasLevelFor, priceOf } from './buying';
import { effectsOf, technologyOf, valueTextOf } from './sealTexts';
import { showEffects } from './showEffects';

const PRICE_RED = 0xff2222;

/** Offers an ordinary seal for gold, and tells how it can be had for nothing. */
export class SealOffer extends UIItem {
  private _icon = ref(Sprite, 'panel/icon');
  private _name = ref(Label, 'panel/name');
  private _cost = ref(Label, 'panel/cost_gold');
  private _getFree = ref(RichText, 'panel/get_free');
  private _effects = ref(Node, 'panel/layout');

  private _seal: MedalInfo | null = null;

  open(seal: MedalInfo): void {
    const row = StaticData.instance.medal.getItemById(seal.medalId);
    // Returns before anything is stored or shown, so a seal without a row leaves the panel as it
    // was.
    if (!row) {
      return;
    }
    const [{ desc, count }] = row.Condition;
    this._seal = seal;
    this.node.active = true;
    showAsyncImage(this._icon, picturePath(row.icon));
    this._name.text = row.name;
    this._cost.text = priceOf(seal);
    // A count below zero is shown as 0: with -1 of 20 the text reads 0/20.
    this._getFree.text =
      StringUtil.rich(getText('equipment.seal.getfree') + desc, ColorConfig.COLOR_C9DFDB) +
      StringUtil.rich(` ${Math.max(0, seal.count)}/${count}`, ColorConfig.COLOR_FEFFAA);
    showEffects(
      this._effects,
      effectsOf(seal.medalId, 0),
      (effect) => technologyOf(effect) + valueTextOf(effect),
    );
  }

  close(): void {
    this.node.active = false;
  }

  onBuy(): void {
    // hasLevelFor gives its own warning, so this can return without a word.
    if (!this._seal || !hasLevelFor(this._seal.medalId)) {
      return;
    }
    // Taken out before the question is asked, so that the callback buys the seal in the question
    // even if another has been opened meanwhile.
    const { medalId } = this._seal;
    const price = priceOf(this._seal);
    if (Account.get().role.gold < price) {
      warn('politics.notgoal');
      return;
    }
    const question = getText('dialog.medal.text10', price, this._name.text);
    MessageBox.Show(
      `${StringUtil.rich(getText('dialog.medal.text9'), ColorConfig.TITLE_YELLOW)}\n` +
        StringUtil.rich(question, PRICE_RED),
      '',
      () => buySeal(medalId),
    );
  }
}
