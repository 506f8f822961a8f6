/*
 * Picks the adviser's picture by the player's country once, when the component starts. His words
 * come from outside through `say`, which replaces whatever he said before.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { UIItem } from '@/core/common/UIItem';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Label, ref, Sprite } from '@/engine';
import { showAsyncImage } from '@/utils/asyncPictures';

/** Adviser of each country. */
const ADVISERS: Readonly<Record<number, string>> = {
  [COUNTRY_TYPE.WEI]: 'xunyu',
  [COUNTRY_TYPE.SHU]: 'zhugeliang',
  [COUNTRY_TYPE.WU]: 'lusu',
};

/** The player's adviser behind his table, and what he says. */
export class Adviser extends UIItem {
  private _figure = ref(Sprite, 'view/figure');
  private _words = ref(Label, 'speech/talk');

  override start(): void {
    // A country without an entry in the table gets the adviser of `SHU`, so the path below never
    // ends in an undefined name.
    const name = ADVISERS[Account.get().role.countryId] ?? ADVISERS[COUNTRY_TYPE.SHU];
    showAsyncImage(this._figure, VexaPath.GENERAL_FIGURE + name);
  }

  say(words: string): void {
    this._words.text = words;
  }
}
