import { Account } from '@/cache/account/Account';
import { Component, ref, Sprite } from '@/engine';
import type { HorseData } from '@/static_data/HorseData';
import { KitSprite } from '@/theme';
import { showAsyncImage } from '@/utils/asyncPictures';

const HEADS = 'ui/scenes/stable/head/';
/** Horses that the player does not have stand in the dark. */
const DARK = 0x5a4e46;

/** A horse's head before the ground of its blood line's quality. */
export class HorseHead extends Component {
  private _ground = ref(KitSprite, 'quality');
  private _icon = ref(Sprite, 'icon');

  show(horse: HorseData): void {
    const { stable } = Account.get().role;
    const quality = horse.isShowLock() ? 0 : (stable.getBloodData(horse.blood)?.qualityType ?? 0);
    this._ground.part = `ui/kit/cells/${quality}`;
    showAsyncImage(this._icon, HEADS + horse.blood);
    this._icon.node.color = horse.isShowLock() ? DARK : 0xffffff;
  }
}
