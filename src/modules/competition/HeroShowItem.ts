/*
 * Fills one head in the list of heroes and reports taps on it. init stores the seat and the
 * callback, without which a tap does nothing; refresh draws a player and marks him if the
 * challenge data lists him as beaten.
 */
import { Competition } from '@/cache/competition/Competition';
import { UIItem } from '@/core/common/UIItem';
import { Label, Node, ref, Sprite, type Toggle } from '@/engine';
import type { HeroStoryPlayerData } from '@/network/protocol/ProtocolCompetition';
import { KitSprite } from '@/theme/KitSprite';
import type { KitPath } from '@/theme/kit';
import { showAsyncImage } from '@/utils/asyncPictures';
import { headOf } from './figures';

export type OnHero = (toggle: Toggle, seat: number) => void;

/** Player among the best sixteen. */
export class HeroShowItem extends UIItem {
  /** Backgrounds of the heads, by row. */
  _frames: readonly KitPath[] = ['ui/kit/cells/6', 'ui/kit/cells/5', 'ui/kit/cells/2'];

  private _ground = ref(KitSprite, 'quality');
  private _head = ref(Sprite, 'icon');
  private _fighted = ref(Node, 'fighted');
  private _name = ref(Label, 'name');

  private _zone = 0;
  private _index = 0;
  private _onSelect: OnHero | null = null;

  override init(zone: number, index: number, fun: OnHero): void {
    this._zone = zone;
    this._index = index;
    this._onSelect = fun;
    // Zones 0 to 2 have frames of their own; a higher one falls back to the frame of zone 2.
    this._ground.part = this._frames[this._zone] ?? 'ui/kit/cells/2';
  }

  onClick(toggle: Toggle): void {
    this._onSelect?.(toggle, this._index);
  }

  refresh({ imgType, imgId, name, accid, serverID }: HeroStoryPlayerData): void {
    showAsyncImage(this._head, headOf({ imgType, imgID: imgId }));
    this._name.text = name;
    const beaten = Competition.instance.challenge?.fighterInfo ?? [];
    // Both ids must match; without challenge data the list is empty and nobody is marked.
    this._fighted.active = beaten.some((one) => one.accid === accid && one.serverID === serverID);
  }
}
