import type { Drawing, DrawingSource } from '@/engine/Drawing';
import { findEffect } from './effects';
import { paintImage } from './images';
import { findKitPicture } from './kit';
import type { Describe } from './Subject';
import { soldierActions, soldierFrames, soldierOf } from './soldier';
import { steedFrames } from './steed';

/** Atlases with named actions: the armies, and the fighters of towers and duels. */
const FIGHTERS =
  /^effect\/(?:battle\/army\/|battle_group\/tz_|battle\/challenge\/challenge$|knight_tower\/)|knight_tower\/ld_/;

/**
 * Paints every picture that has no file: the interface, people and things, scenes, and what moves.
 * A file at the path takes the place of the painted one.
 */
class Pictures implements DrawingSource {
  /** Set once the game's tables are there; names and qualities choose better than paths. */
  describe: Describe = () => undefined;

  picture(path: string): Drawing | undefined {
    const [root, ...rest] = path.split('/');
    if (root === 'ui') return findKitPicture(path) ?? paintImage(path);
    if (root === 'images') return paintImage(rest.join('/'), this.describe(path));
    return undefined;
  }

  atlas(path: string): Record<string, Drawing> | undefined {
    if (FIGHTERS.test(path)) {
      const name = path.slice(path.lastIndexOf('/') + 1);
      return soldierFrames(soldierOf(name), path.includes('/army/') ? 1 : 2);
    }
    if (path.startsWith('images/Horses/horse')) return steedFrames(path);
    if (/^(effect|anim|images)\//.test(path)) return findEffect(path);
    return undefined;
  }

  json(path: string): unknown {
    return FIGHTERS.test(path) ? soldierActions() : undefined;
  }
}

export const pictures = new Pictures();
