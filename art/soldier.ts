import { dice } from './dice';
import { type Colours, paintShape } from './paintShape';

/** Colours of a side: tunic, its dark, shield, horse and its dark. */
const LIVERIES = {
  teal: { c: '#3f7f8c', d: '#27525e', l: '#8fc3c4', b: '#8a5a3a', e: '#5c3a22' },
  red: { c: '#b5402c', d: '#74211a', l: '#e79a72', b: '#4b342b', e: '#2e1e18' },
  green: { c: '#4f8a52', d: '#2c5533', l: '#a9cf8c', b: '#9a6a42', e: '#684326' },
  purple: { c: '#7a56a0', d: '#4a3168', l: '#c3a5dd', b: '#3f3a44', e: '#26222b' },
  ochre: { c: '#c08a35', d: '#7c531b', l: '#f0cf86', b: '#cfc3ad', e: '#95876f' },
  black: { c: '#4a4d58', d: '#292b33', l: '#a7adb8', b: '#2f2a2c', e: '#1b1718' },
} as const satisfies Record<string, Colours>;

/** Positions of each weapon, at rest and in the moment of the blow. */
const WEAPONS = {
  spear: ['foot.spear', 'foot.stab'],
  sword: ['foot.sword', 'foot.slash'],
  axe: ['foot.axe', 'foot.chop'],
  bow: ['archer.bow', 'archer.loosed'],
  crossbow: ['foot.crossbow', 'foot.crossbow'],
  lance: ['horse.lance', 'horse.lance'],
} as const;

export interface Soldier {
  weapon: keyof typeof WEAPONS;
  livery: keyof typeof LIVERIES;
  mounted?: boolean;
  shield?: boolean;
}

const has = <Table extends object>(
  table: Table,
  key: string,
): key is Extract<keyof Table, string> => Object.hasOwn(table, key);

/** Reads a soldier from the name of his pictures, such as "spear_green"; others get arms by chance. */
export function soldierOf(name: string): Soldier {
  const words = name.toLowerCase().split('_');
  const { pick } = dice(name);
  const weapon = words.find((word) => has(WEAPONS, word)) ?? pick(Object.keys(WEAPONS));
  const livery = words.find((word) => has(LIVERIES, word)) ?? pick(Object.keys(LIVERIES));
  return {
    weapon: has(WEAPONS, weapon) ? weapon : 'spear',
    livery: has(LIVERIES, livery) ? livery : 'teal',
    mounted: weapon === 'lance' || words.includes('rider'),
    shield: weapon === 'sword' || weapon === 'spear',
  };
}

/** Pose of a figure; angles in degrees, forward is positive. */
export interface Pose {
  /** Height of the body above its rest. */
  up?: number;
  /** Distance of the legs from their rest. */
  stride?: number;
  lean?: number;
  /** Distance by which the weapon is thrust forward; with `strikes` it is held for the blow. */
  reach?: number;
  strikes?: boolean;
  /** Fall from 0, upright, to 1, on the ground. */
  fallen?: number;
  opacity?: number;
}

/** Paints a soldier who looks to the right, his feet at 0, 0. */
export function paintSoldier(
  pen: CanvasRenderingContext2D,
  soldier: Soldier,
  pose: Pose = {},
): void {
  const { up = 0, lean = 0, fallen = 0, opacity = 1 } = pose;
  const colours = LIVERIES[soldier.livery];
  pen.save();
  pen.globalAlpha *= opacity;
  if (soldier.mounted) paintRider(pen, soldier, pose, colours);
  else {
    if (fallen < 1) paintShape(pen, 'man.shadow', colours);
    pen.rotate(((fallen ? -84 * fallen : 0) * Math.PI) / 180);
    paintLegs(pen, 'man.legs', colours, pose.stride ?? 0);
    pen.translate(0, -up);
    pen.rotate((lean * Math.PI) / 180);
    paintMan(pen, soldier, pose, colours);
  }
  pen.restore();
}

function paintRider(
  pen: CanvasRenderingContext2D,
  soldier: Soldier,
  pose: Pose,
  colours: Colours,
): void {
  const { up = 0, lean = 0, stride = 0, fallen = 0 } = pose;
  pen.save();
  pen.scale(2.3, 1.7);
  paintShape(pen, 'man.shadow', colours);
  pen.restore();
  pen.save();
  if (fallen) pen.transform(1, 0, 0, 1 - 0.42 * fallen, 0, 0);
  pen.rotate(((lean < 0 ? lean * 0.8 : lean / 3) * Math.PI) / 180);
  paintLegs(pen, 'horse.far', colours, -stride * 1.3);
  pen.translate(0, -up);
  paintShape(pen, 'horse.body', colours);
  paintLegs(pen, 'horse.near', colours, stride * 1.3);
  paintShape(pen, 'horse.tack', colours);
  if (fallen < 1) {
    pen.translate(-3, -20);
    paintMan(pen, soldier, pose, colours);
  }
  pen.restore();
  if (fallen < 1) return;
  // The rider lies beside his horse.
  pen.translate(22, 6);
  pen.rotate((-84 * Math.PI) / 180);
  paintShape(pen, 'man.legs', colours);
  paintShape(pen, 'man.body', colours);
  paintShape(pen, 'man.head', colours);
}

/** Legs in their stride: the figure is sheared, so that the feet move and the hips stay. */
function paintLegs(
  pen: CanvasRenderingContext2D,
  name: string,
  colours: Colours,
  stride: number,
): void {
  const hips = name === 'man.legs' ? -8 : -18;
  pen.save();
  pen.transform(1, 0, stride / -hips, 1, stride, 0);
  paintShape(pen, name, colours);
  pen.restore();
}

/** The upper body with whatever it carries. */
function paintMan(
  pen: CanvasRenderingContext2D,
  { weapon, shield, mounted }: Soldier,
  { reach = 0, strikes }: Pose,
  colours: Colours,
): void {
  const paint = (name: string) => paintShape(pen, name, colours);
  const shoots = weapon === 'bow' || weapon === 'crossbow';
  if (weapon === 'bow') paint('archer.quiver');
  paint('man.body');
  paint('man.head');
  if (!shoots) paint('man.plume');
  pen.save();
  // The lance belongs to the horse's field, all other weapons to the man's.
  if (weapon === 'lance') pen.translate(3, 20);
  pen.translate(shoots ? Math.min(reach, 0) / 2 : reach, 0);
  paint(WEAPONS[weapon][strikes && reach > 0 ? 1 : 0]);
  pen.restore();
  if (shield && !mounted) paint('foot.shield');
}
