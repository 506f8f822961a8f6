import { VexaPath } from '@/config/VexaPath';
import { ResManager } from '@/core/manager/ResManager';
import { type Node, Sprite, SpriteFrame } from '@/engine';
import { StaticDataUtil } from '@/utils/StaticDataUtil';

const TILES = 6;
const ACROSS = 3;

/** The ground of the main city: six pictures of one season, three across and two down. */
export class SeasonTiles {
  private _season = -1;
  private readonly _frames = new Map<number, SpriteFrame>();

  constructor(private readonly _map: Node) {}

  /** Shows another season; `onFitted` runs when its last picture has given the map its size. */
  show(season: number, onFitted: () => void): void {
    if (season === this._season) {
      return;
    }
    this._season = season;
    const folder = `${VexaPath.MODULES_UI}main_city/${StaticDataUtil.SEASON[season]}`;
    let left = TILES;
    for (let tile = 1; tile <= TILES; tile++) {
      ResManager.instance.loadAsset(`${folder}/nc_2_${tile}`, SpriteFrame, null, (error, frame) => {
        if (error) {
          console.error('A picture of the main city is missing:', error.message);
        } else if (this._map.isValid && season === this._season) {
          this._show(tile, frame);
        } else {
          ResManager.instance.releaseAsset(frame, SpriteFrame);
        }
        if (--left === 0 && this._map.isValid && season === this._season) {
          this._fit();
          onFitted();
        }
      });
    }
  }

  release(): void {
    for (const frame of this._frames.values()) {
      ResManager.instance.releaseAsset(frame, SpriteFrame);
    }
    this._frames.clear();
  }

  private _show(tile: number, frame: SpriteFrame): void {
    const former = this._frames.get(tile);
    this._frames.set(tile, frame);
    const sprite = this._map.find(`map${tile}`)?.getComponent(Sprite);
    if (sprite) {
      sprite.spriteFrame = frame;
    }
    ResManager.instance.releaseAsset(former, SpriteFrame);
  }

  /** By any picture that has come: one may be missing. */
  private _fit(): void {
    const [frame] = this._frames.values();
    if (frame) {
      const { width, height } = frame.originalSize;
      this._map.setSize(width * ACROSS, height * (TILES / ACROSS));
    }
  }
}
