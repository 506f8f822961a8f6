import { chargerFrames } from './beasts/charger';
import type { Drawing } from './Drawing';
import { findEffect } from './effects';
import { duelClips } from './effects/duel';
import { worldBossFrames } from './effects/worldBoss';
import { chatPictures } from './emoji';
import { paintImage } from './images';
import { findKitPicture } from './kit';
import type { Describe } from './Subject';
import { findScene } from './scenes';
import { steedFrames } from './steed';
import { findThing } from './things/itemPicture';
import { fighterActions, fighterFrames } from './troops/fighter';
import { siegeActions, siegeFrames } from './troops/siege';
import { towerActions, towerFrames } from './troops/towerFighters';
import { findWorldFrames, findWorldPicture } from './world';

/** Atlases of those who fight, with named actions: armies, both sides of a siege, and of the knight tower. */
const FIGHTERS = /^effect\/battle\/army/;
const SIEGE_FIGHTERS = /^effect\/battle_group\/(tz_.+)$/;
const TOWER_FIGHTERS = /knight_tower\/(ld_.+)$/;

/**
 * Paints every picture that has no file: the interface, people and things, scenes, and what moves.
 * A file at the path takes the place of the painted one.
 */
class Pictures {
  /** Set once the game's tables are there; names and qualities choose better than paths. */
  describe: Describe = () => undefined;

  picture(path: string): Drawing | undefined {
    const place = findWorldPicture(path);
    if (place) return place;
    const [root, ...rest] = path.split('/');
    if (path.startsWith('ui/things/')) return findThing(path);
    if (root === 'ui') return findScene(path) ?? findKitPicture(path) ?? paintImage(path);
    if (root === 'images') return paintImage(rest.join('/'), this.describe(path));
    return undefined;
  }

  atlas(path: string): Record<string, Drawing> | undefined {
    if (duelClips[path]) return duelClips[path].frames;
    if (FIGHTERS.test(path)) return fighterFrames(path.slice(path.lastIndexOf('/') + 1));
    const [, siegeFighter] = SIEGE_FIGHTERS.exec(path) ?? [];
    if (siegeFighter) return siegeFrames(siegeFighter);
    const [, towerFighter] = TOWER_FIGHTERS.exec(path) ?? [];
    if (towerFighter) return towerFrames(towerFighter);
    const bossFrames = worldBossFrames(path);
    if (bossFrames) return bossFrames;
    if (path === 'images/common/chat') return chatPictures();
    if (path.startsWith('ui/world/')) return findWorldFrames(path);
    if (path.startsWith('images/Horses/horse')) return chargerFrames(path) ?? steedFrames(path);
    if (/^(effect|anim|images)\//.test(path)) return findEffect(path);
    return undefined;
  }

  json(path: string): unknown {
    if (duelClips[path]) return duelClips[path].actions;
    if (FIGHTERS.test(path)) return fighterActions();
    const [, siegeFighter] = SIEGE_FIGHTERS.exec(path) ?? [];
    if (siegeFighter) return siegeActions(siegeFighter);
    const [, towerFighter] = TOWER_FIGHTERS.exec(path) ?? [];
    if (towerFighter) return towerActions(towerFighter);
    return path.startsWith('effect/')
      ? { sample: 12, idle: Object.keys(findEffect(path)) }
      : undefined;
  }
}

export const pictures = new Pictures();
