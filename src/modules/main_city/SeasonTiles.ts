import { VexaPath } from '@/config/VexaPath';
import { loadFor } from '@/core/manager/loadFor';
import { type Component, type Node, Sprite, SpriteFrame } from '@/engine';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

const TILES = [1, 2, 3, 4, 5, 6];
const ACROSS = 3;

/** The ground of the main city: six pictures of one season, three across and two down. */
export class SeasonTiles {
  private _season = -1;
  /** Give the season's pictures back. */
  private _drops: (() => void)[] = [];

  constructor(
    private readonly _city: Component,
    private readonly _map: Node,
  ) {}

  /** Shows another season; `onFitted` runs when its last picture has given the map its size. */
  show(season: number, onFitted: () => void): void {
    if (season === this._season) {
      return;
    }
    this._season = season;
    const folder = `${VexaPath.MODULES_UI}main_city/${StaticDataUtil.SEASON[season]}`;
    const former = this._drops;
    let left = TILES.length;
    const onAnswer = () => {
      if (--left === 0 && season === this._season) {
        for (const drop of former) {
          drop();
        }
        onFitted();
      }
    };
    this._drops = TILES.map((tile) => {
      const onLoaded = (frame: SpriteFrame) => {
        if (season === this._season) {
          this._show(tile, frame);
        }
        onAnswer();
      };
      return loadFor(this._city, `${folder}/nc_2_${tile}`, SpriteFrame, onLoaded, onAnswer);
    });
  }

  /** Any picture gives the map its size: one may be missing. */
  private _show(tile: number, frame: SpriteFrame): void {
    const { width, height } = frame.originalSize;
    this._map.setSize(width * ACROSS, height * (TILES.length / ACROSS));
    const sprite = this._map.find(`map${tile}`)?.getComponent(Sprite);
    if (sprite) {
      sprite.spriteFrame = frame;
    }
  }
}
