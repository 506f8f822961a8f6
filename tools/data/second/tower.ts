/*
 * Computes the floors of the tower and writes one table of their rewards, then one file for each
 * floor with its guards and troops. The same function picks the picture for both, so they agree.
 */
import { REWARD_GOODS_TYPE } from '@/core/enum/TypeEnum';
import { VexaCostEnum } from '@/core/enum/VexaCostEnum';
import { byIdent, writeTable } from './writeTable';

const GUARDS = 10;
/** The screen takes five characters of the background's name, so all names have that length. */
const PICTURES = ['ta001', 'ta002', 'ta003', 'ta004', 'ta005'];
const SCENE_FLOORS = 20;

/** The places of the guards' troops, a fuller formation every hundred floors. */
const FORMATIONS = [
  { id: 1, places: [2, 5, 8] },
  { id: 2, places: [1, 3, 5, 7] },
  { id: 3, places: [2, 4, 5, 6, 8] },
  { id: 4, places: [1, 3, 5, 7, 9] },
];

const floors = Array.from({ length: VexaCostEnum.TOWER_MAX_LAYER }, (_, index) => index + 1);

/**
 * Floors 1 to 20 share the first picture, and floor 101 starts the round again.
 */
const pictureOf = (floor: number) =>
  PICTURES[Math.floor((floor - 1) / SCENE_FLOORS) % PICTURES.length];

/**
 * Gold comes at every tenth floor: floor 10 brings 10000 coins, 7 soulwill and 6 gold.
 */
const layers = floors.map((floor) => ({
  ident: floor,
  icon: `Tower/${pictureOf(floor)}.jpg`,
  Reward: [
    { costType: REWARD_GOODS_TYPE.COIN, value: 1000 * floor },
    { costType: REWARD_GOODS_TYPE.SOULWILL, value: 5 + Math.floor(floor / 4) },
    ...(floor % 10 ? [] : [{ costType: REWARD_GOODS_TYPE.GOLD, value: 5 + floor / 10 }]),
  ],
}));
writeTable('Tower', { Layer: byIdent(layers) });

const guards = Array.from({ length: GUARDS }, (_, index) => ({ ident: index + 1 }));

for (const floor of floors) {
  // Four formations cover floors up to 400; a higher top floor needs another entry.
  const formation = FORMATIONS[Math.floor((floor - 1) / 100)];
  const soldiers = Math.round(100 * floor ** 1.35);
  writeTable(`tower/lv_${floor}`, {
    background: `tower/${pictureOf(floor)}`,
    Object: byIdent(guards),
    Troop: [
      {
        formationId: formation.id,
        armys: formation.places.map((place) => `${place},${soldiers}`).join(','),
      },
    ],
  });
}
