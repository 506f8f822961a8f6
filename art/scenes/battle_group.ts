/*
 * Paints a full-screen battlefield with a camp and a fort at opposite ends. Most positions are
 * given as a distance ahead and to the side, and place turns them into screen points through
 * onField, so that roads, camp and fort share the field's own coordinates; river and hills are in
 * screen numbers. The ground goes down first, then roads and river, then one list of hills, trees,
 * tents and men, and the clouds last.
 */
import { onField } from '@/modules/battle_group/onField';
import { rect, SCREEN, screenPicture } from '../brush';
import { type Dice, dice } from '../dice';
import { massif, paintMeadow, wood } from '../land/country';
import { tigerFort } from '../land/fort';
import { along, paintRoads, points, Room } from '../land/ways';
import { ramp } from '../ramp';
import { man, standard } from '../troops/ranks';
import { paintCloud } from '../world/mountains';
import { type Placed, paintPlaced, stand } from '../world/Piece';
import { crates, drum, tent, weaponRack } from '../world/props';
import type { Point } from '../world/Space';
import { paintStreams } from '../world/scenes/stream';

/** The middle of the field on the screen. */
const [LEFT, TOP] = [640, 400];
/**
 * The field's y runs up and the screen's runs down, hence the minus. If onField gives 100, 50, the
 * point is 740, 350.
 */
const place = (ahead: number, side: number): Point => {
  const { x, y } = onField(ahead, side);
  return [LEFT + x, TOP - y];
};

const EARTH = {
  ground: ramp('e0d3a2 → d8c891 40 % → c8b57c'),
  patches: ['#ecdfb4', '#b9ac70', '#d9c48a', '#a9a468'],
  tufts: ['#8a8246', '#a39a58'],
};
const RIVER = points('1480 300, 1330 372, 1262 470, 1130 556, 1010 620, 930 720, 900 840');
/** The ways on which the hosts come: they part behind the camp, and meet again before the gate. */
const TRAILS = [-180, 0, 180].map((side) => [
  place(-470, side / 3),
  place(-300, side),
  place(-100, side),
  place(100, side),
  place(300, side),
  place(430, side / 3),
]);
const HILLS = [
  [150, 130, 150, 170],
  [340, 96, 120, 120],
  [-40, 230, 150, 180],
  [60, 300, 90, 90],
  [1290, 640, 130, 130],
  [1420, 560, 130, 170],
] as const;

const GUARD = man({ weapon: 'spear', livery: 'teal', shield: true }, false, 1.1);

/** The attackers' camp: tents, their flag, and what an army needs. */
function camp(): Placed[] {
  // Counts from the middle of the camp, which lies at -470 ahead: at(30, -110) is place(-440,
  // -110). Changing that one number moves the whole camp.
  const at = (ahead: number, side: number) => place(ahead - 470, side);
  return [
    stand(tent('#cfc39c'), ...at(30, -110), 1.6),
    stand(tent('#d9c79a'), ...at(-20, -30), 1.8),
    stand(tent('#cfbf96'), ...at(10, 70), 1.6),
    stand(standard('攻', '#2f6f78', 2.2), ...at(46, 24)),
    stand(weaponRack, ...at(60, -60), 1.5),
    stand(drum, ...at(70, 80), 1.7),
    stand(crates, ...at(20, 20), 1.2),
    stand(tent('#c9b58a'), ...at(-90, 60), 1.7),
    stand(tent('#cfc39c'), ...at(-60, -130), 1.6),
    stand(GUARD, ...at(84, -6)),
    stand(GUARD, ...at(76, 48)),
  ];
}

/** The defenders' stronghold, its gate towards the field. */
function fort(): Placed[] {
  return [
    stand(tigerFort(), ...place(470, 40), 1.12),
    stand(standard('守', '#a5281b', 2), ...place(330, 96)),
    stand(man({ weapon: 'spear', livery: 'red', shield: true }, true, 1.1), ...place(350, 0)),
    stand(man({ weapon: 'spear', livery: 'red', shield: true }, true, 1.1), ...place(350, 78)),
  ];
}

/** Trees wherever they hide neither the hosts nor their ways. */
function woods(chance: Dice): Placed[] {
  const { between } = chance;
  const { left, top, width, height } = SCREEN;
  const room = new Room();
  // What must stay free has to be marked before the filter below asks for it. The last two calls
  // repeat the places of fort and camp, so they must be changed along with those.
  room.keep(along(TRAILS), 130, 90, 60);
  room.keep(along([RIVER]), 40, 60, 30);
  room.keep([place(470, 40)], 230, 150, 140);
  room.keep([place(-470, 0)], 190, 150, 90);
  // Scatters 150 woods and then tests their trees one by one. A wood at the edge of a road thus
  // loses only the trees that stand in the way, and the number left varies with the ground kept
  // free.
  return Array.from({ length: 150 }, () => {
    const [x, y] = [between(left, left + width), between(top + 60, top + height)];
    return wood(chance, x, y, 0.9);
  })
    .flat()
    .filter(({ x, y }) => room.isFree(x, y));
}

/** Where two hosts meet: a camp on one side, a stronghold on the other, between them worn ground. */
const land = screenPicture((pen) => {
  // The meadow and the woods draw from the same dice, the meadow first. If it took more or fewer
  // numbers, the trees would fall elsewhere.
  const chance = dice('team field');
  const { left, top, width, height } = SCREEN;
  rect(pen, left, top, width, height, '#e0d3a2');
  const edges = { left, top: top - 60, right: left + width, bottom: top + height };
  paintMeadow(pen, edges, EARTH, chance);
  // Lets the meadow show through the worn ways. It must go back to 1 before the river, or
  // everything painted later would be translucent as well.
  pen.globalAlpha = 0.6;
  paintRoads(pen, TRAILS, 60);
  pen.globalAlpha = 1;
  paintStreams(pen, [{ points: RIVER, width: 36 }]);
  const hills = HILLS.map(([x, y, half, tall]) => ({ piece: massif(half, tall), x, y }));
  paintPlaced(pen, [...hills, ...woods(chance), ...camp(), ...fort()], 'autumn');
  paintCloud(pen, 250, 150, 0.8);
  paintCloud(pen, 30, 214, 0.6);
});

export default { land };
