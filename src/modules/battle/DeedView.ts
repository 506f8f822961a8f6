/*
 * Fills a card with one general's deed: his picture, name, the kind of deed, the soldiers and a
 * bar for the share. Everything comes from the `Deed` passed to `init` except the picture, which
 * is looked up by the general's id.
 */
import { UIItem } from '@/core/common/UIItem';
import { Label, ProgressBar, ref, Sprite } from '@/engine';
import { StaticData } from '@/static_data/StaticData';
import { showAsyncImage } from '@/utils/asyncPictures';
import { getText } from '@/utils/getText';
import type { Deed } from './deeds';
import { pictureOf } from './outcome';
import { Trophy } from './Trophy';

/** General who has decided a battle, with his deed. */
export class DeedView extends UIItem {
  private _figure = ref(Sprite, 'window/figure');
  private _trophy = ref(Trophy, 'trophy');
  private _trophies = ref(Label, 'trophies');
  private _name = ref(Label, 'name');
  private _kind = ref(Label, 'kind');
  private _soldiers = ref(Label, 'soldiers');
  private _bar = ref(ProgressBar, 'bar');

  /** Shows a deed. The hero's trophies are shown beside his large picture instead. */
  override init({ unit, isRescue, soldiers, share, trophies }: Deed, isHero: boolean): void {
    const general = StaticData.instance.general.getGeneralById(unit.generalId);
    showAsyncImage(this._figure, general ? pictureOf(general).path : '');
    // A deed without trophies passes undefined here too, just as the hero's does.
    this._trophy.init(isHero ? undefined : trophies[0], true);
    // The number appears from two trophies on: three show the first one's sign with ×3, a single
    // one shows its sign alone.
    this._trophies.text = isHero || trophies.length < 2 ? '' : `×${trophies.length}`;
    this._name.text = unit.name;
    this._kind.text = getText(isRescue ? 'battle.deed.saved' : 'battle.deed.beaten');
    this._soldiers.text = soldiers;
    this._bar.progress = share;
  }
}
