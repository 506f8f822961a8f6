/*
 * Paints a beast that looks to the right, together with the rider on it. Body kinds map to mount
 * records, which hold the measures and a routine for the trunk and head, while the legs are built
 * from the stance by one shared routine. Painting goes from back to front: the two darker legs,
 * the body in a raised and tilted frame, the rider through a callback, then the two lighter legs.
 * The y axis points down with the ground near 0, so heights are negative.
 */
import { at, disc, inked, line, type Pen } from '../brush';
import { INK } from '../palette';
import { darker, faint, lighter } from '../ramp';
import { limb, type Spot } from './limb';
import type { Stance } from './moves';
import type { Body, Outfit } from './outfits';

interface Tones {
  coat: string;
  /** The saddle cloth is that of the side. */
  cloth: string;
  armour?: string;
}

interface Mount {
  /** Position of the rider's hips. */
  seat: Spot;
  /** Position, width and stride of the legs. */
  front: Spot;
  /**
   * Its x is also the point about which the whole body tilts.
   */
  back: Spot;
  leg: number;
  /**
   * Multiplies the foot offsets of the stance: a step of 5.6 moves a horse's hoof by 9.52, but an
   * elephant's foot by 5.04.
   */
  reach: number;
  coat: string;
  hoof: string;
  /**
   * Runs in a frame that is already raised, sunk and tilted, so it must not apply the height or
   * the tilt again.
   */
  paintBody(pen: Pen, tones: Tones, stance: Stance): void;
  /** Paints the parts that cover the rider's legs. */
  paintOver?(pen: Pen, tones: Tones): void;
}

const horse: Mount = {
  seat: [-3, -26],
  front: [13, -15],
  back: [-14, -15],
  leg: 3.3,
  reach: 1.7,
  coat: '#9a6238',
  hoof: '#2c1c16',
  paintBody(pen, { coat, cloth, armour }, { near }) {
    const mane = darker(coat, 0.45);
    // At a full stride of 5.6 this is 2.8, which puts the tail's tip at x -33.8. The minus sign
    // stands in the path text, so 31 + wave has to stay positive.
    const wave = near[0] * 0.5;
    inked(pen, `M-20-24C-28-27-33-20-${31 + wave}-9C-27-12-24-15-20-17Z`, mane, 1.2);
    inked(
      pen,
      'M-21-21C-20-28-10-28-2-26C6-25 11-28 14-34L19-43C21-47 25-47 26-43L34-35C36-32 32-29 29-31L24-32C23-25 21-18 17-14C10-10-10-10-16-13C-20-15-22-17-21-21Z',
      coat,
      1.5,
    );
    line(pen, 'M-18-23C-12-26-6-25 2-24', 1.3, faint(lighter(coat, 0.6), 0.55));
    inked(pen, 'M19-43L21-49L24-44Z', coat, 1.1);
    inked(pen, `M20-45C12-43 8-36 ${5 - wave * 0.6}-27C12-28 17-34 21-41Z`, mane, 1.1);
    disc(pen, 26, -39, 1.2, INK);
    if (armour) {
      inked(pen, 'M6-26C13-29 17-34 20-39L27-33C25-25 22-17 17-13L5-13Z', armour, 1.2);
      line(pen, 'M9-22H23M8-18H20M15-30L25-30', 0.8, faint(INK, 0.5));
      inked(pen, 'M22-42L28-40L33-34L27-35Z', armour, 1);
    }
    // Comes after the armour so that it covers the armour's rear edge.
    inked(pen, 'M-15-26C-9-28 4-27 8-26L7-12C1-10-9-10-14-12Z', cloth, 1.3);
    line(pen, 'M-13-13.4C-8-11.6 0-11.6 6-13.4', 1.7, '#d3a04c');
    line(pen, 'M14-33L25-33L31-34M18-36L4-28', 1.2, '#e8c67a');
  },
};

const elephant: Mount = {
  seat: [-5, -47],
  front: [15, -18],
  back: [-20, -18],
  leg: 8.4,
  reach: 0.9,
  coat: '#9a948f',
  hoof: '#e6dcc8',
  paintBody(pen, { coat, cloth, armour }, { lean }) {
    // A lean of 18 gives 8.1: the trunk's end swings forward by that much, and the head turns up
    // by about 0.16 radians.
    const swing = lean * 0.45;
    line(pen, 'M-30-34C-36-30-36-22-34-16', 3.4, INK);
    line(pen, 'M-30-34C-36-30-36-22-34-16', 1.6, coat);
    inked(
      pen,
      'M-31-24C-33-44-16-51 2-49C16-48 24-42 25-32C24-20 18-13 6-12C-10-9-26-11-31-24Z',
      coat,
      1.7,
    );
    line(pen, 'M-27-34C-22-44-10-47 0-46', 1.6, faint('#ffffff', 0.4));
    inked(pen, 'M-20-49C-8-52 6-51 12-48L13-22C2-18-12-18-21-22Z', cloth, 1.5);
    line(pen, 'M-20-25C-10-21 4-21 13-25', 2.2, '#d3a04c');
    line(pen, 'M-16-44V-27M-4-46V-25M7-45V-27', 0.9, faint('#ffe9b0', 0.5));
    at(pen, 20, -40, 1, () => {
      pen.rotate(-swing * 0.02);
      inked(
        pen,
        `M-4-6C4-13 17-10 19 1C20 9 17 15 ${18 + swing} 26C${19 + swing} 31 ${23 + swing} 32 ${26 + swing} 28L${29 + swing} 31C${25 + swing} 37 ${14 + swing} 36 ${13 + swing} 27C12 19 10 14 5 13C-3 12-7 3-4-6Z`,
        coat,
        1.6,
      );
      if (armour) inked(pen, 'M4-9C11-10 16-6 18 0C16 5 12 6 9 5C6 1 4-4 4-9Z', armour, 1.2);
      inked(
        pen,
        `M12 14C17 19 22 19 ${27 + swing} 15C${24 + swing} 23 16 24 10 18Z`,
        '#fbf3dc',
        1.1,
      );
      disc(pen, 11.5, 1.6, 1.3, INK);
      inked(pen, 'M-2-7C-10-7-13 6-7 13C0 13 6 6 4-3Z', darker(coat, 0.12), 1.4);
    });
  },
  // Having this method also tells paintSeated to leave out the rider's leg, which the box would
  // hide.
  paintOver(pen, { cloth }) {
    inked(pen, 'M-19-58L11-58L8-46L-16-46Z', '#9a6a42', 1.4);
    line(pen, 'M-18-54H10M-10-57V-47M1-57V-47', 1, faint(INK, 0.5));
    line(pen, 'M-20-58H12', 3, lighter(cloth, 0.15));
  },
};

const tiger: Mount = {
  seat: [-4, -24],
  front: [13, -13],
  back: [-16, -13],
  leg: 4.6,
  reach: 1.8,
  coat: '#e08a34',
  hoof: '#f6e6c4',
  paintBody(pen, { coat, cloth }, { near, lean }) {
    const tail = `M-22-18C-32-16-${36 + near[0] * 0.4}-24-33-32`;
    line(pen, tail, 5, INK);
    line(pen, tail, 2.8, coat);
    inked(
      pen,
      'M-24-17C-25-26-13-27 0-25C9-24 15-28 20-27C25-23 22-13 14-10C2-7-14-7-20-10C-23-12-24-14-24-17Z',
      coat,
      1.5,
    );
    line(pen, 'M-20-24L-17-17M-15-26L-12-18M12-26L13-18M17-26L17-19', 1.8, '#3a2018');
    line(pen, 'M-16-9.6C-6-7.6 4-7.6 12-9.8', 2, '#f6e6c4');
    inked(pen, 'M-12-26C-8-28 4-27 8-25L7-13C1-11-7-11-12-13Z', cloth, 1.3);
    line(pen, 'M-11-14.4C-6-12.6 2-12.6 6-14.4', 1.6, '#d3a04c');
    at(pen, 24, -25, 1, () => {
      // The threshold lies above the lean of 5 used in walking, so the head lifts and the mouth
      // opens only in strong forward moves. In a sword attack that is frames 3 to 5, with leans of
      // about 16.4, 17.9 and 9.6.
      pen.rotate(lean > 8 ? -0.2 : 0);
      for (const x of [-4, 4]) {
        disc(pen, x, -7, 3.4, INK);
        disc(pen, x, -7, 2.2, coat);
      }
      disc(pen, 0, 0, 8.8, INK);
      disc(pen, 0, 0, 7.6, coat);
      inked(pen, 'M1 1C5-1 9 0 10 2C10 6 5 7.6 1 6Z', '#f6e6c4', 0.9);
      line(pen, 'M-1-7V-4M-4-6L-2-3.4M2-6.6L1.6-3.4M-6.6-1H-3.4M-6.6 2H-3.6', 1.4, '#3a2018');
      disc(pen, 4.2, -1.6, 1.2, INK);
      disc(pen, 9.4, 1.8, 1.2, INK);
      if (lean > 8) inked(pen, 'M3 5L9 4L7 10Z', '#a5281b', 1);
    });
  },
};

/**
 * Bodies without an entry give undefined, which tells a caller that there is no mount to paint.
 */
const MOUNTS: Partial<Record<Body, Mount>> = { rider: horse, elephant, tiger };
export const mountOf = (body: Body): Mount | undefined => MOUNTS[body];

/** Share of a fall after which the rider has left his mount. */
export const THROWN = 0.3;

interface Mounted {
  outfit: Outfit;
  /** The cloth and the horse of the side. */
  cloth: string;
  coat: string;
  stance: Stance;
}

/** A beast that looks to the right, and its rider on it; fallen it lies down. */
export function paintMount(pen: Pen, mount: Mount, rider: Mounted, paintRider: () => void): void {
  const { outfit, cloth, stance } = rider;
  const { fallen, near, far, up, lean } = stance;
  // A coat named by the outfit wins for any beast. Otherwise a horse takes the colour of its side
  // and the others keep their own. Armour stays undefined unless the outfit is barded, and the
  // body painters test for that.
  const tones: Tones = {
    coat: outfit.horse ?? (mount === horse ? rider.coat : mount.coat),
    cloth,
    armour: outfit.barded ? outfit.metal : undefined,
  };
  // Hip heights are negative, so this is a positive shift downwards: 15 * 0.72 = 10.8 for a horse
  // that has fallen completely.
  const sunk = fallen * -mount.front[1] * 0.72;
  // The hip follows the height and the sinking of the body, while the foot follows the step and
  // only 0.4 of the height. The leg therefore stretches or folds between the two.
  const paintLeg = (isFront: boolean, step: Spot, shift: number, dark: number) => {
    const [hipX, hipY] = isFront ? mount.front : mount.back;
    // In a fall the front feet slide 11 forward and the hind feet 9 back, so that the legs lie
    // spread under the sunken body.
    const folded = fallen * (isFront ? 11 : -9);
    const foot: Spot = [
      hipX + shift + step[0] * mount.reach + folded,
      -1.6 - step[1] * mount.reach - up * 0.4,
    ];
    const top: Spot = [hipX + shift, hipY - up + sunk];
    // Front knees bend forward and hind ones back, more so when the foot is lifted: a lift of 3
    // gives 4.3 and -3.3.
    const bend = (isFront ? 1.6 : -2.4) + step[1] * (isFront ? 0.9 : -0.3);
    const knee: Spot = [(top[0] + foot[0]) / 2 + bend, (top[1] + foot[1]) / 2 - step[1] * 0.3];
    limb(pen, [top, knee, foot], mount.leg, darker(tones.coat, dark));
    limb(
      pen,
      [
        [foot[0], foot[1] + 0.4],
        [foot[0] + 1, foot[1] + 0.6],
      ],
      mount.leg * 0.75,
      mount.hoof,
    );
  };
  // Diagonal legs share a step: this front leg moves with the hind leg painted last, as in a trot.
  // The shift of 4 and the darker tone set this pair behind the body.
  paintLeg(true, far, 4, 0.34);
  paintLeg(false, near, 4, 0.34);
  pen.save();
  // Moving to the hind legs, turning and moving back makes the body pivot there. Without the last
  // move it would be displaced by the hind legs' x.
  pen.translate(mount.back[0], -up + sunk);
  // Leaning back counts more, so the beast rears: -17 degrees become -10.2, whereas 18 forward
  // become only 3.24.
  pen.rotate(((lean < 0 ? lean * 0.6 : lean * 0.18) * Math.PI) / 180);
  pen.translate(-mount.back[0], 0);
  mount.paintBody(pen, tones, stance);
  // In the six frames of dying, fallen is 0.12 in frame 1 and 0.42 in frame 2, so from frame 2 on
  // paintRider is no longer called here.
  if (fallen < THROWN) {
    paintSeated(pen, mount, outfit, cloth, paintRider);
    mount.paintOver?.(pen, tones);
  }
  // The legs add height and sinking themselves, so they must be painted outside the body's frame
  // or both would count twice.
  pen.restore();
  paintLeg(true, near, 0, 0);
  paintLeg(false, far, 0, 0);
}

function paintSeated(
  pen: Pen,
  { seat, paintOver }: Mount,
  { metal }: Outfit,
  cloth: string,
  paintRider: () => void,
) {
  const [x, y] = seat;
  if (!paintOver) {
    limb(
      pen,
      [
        [x + 1, y],
        [x + 6, y + 6],
        [x + 4, y + 13],
      ],
      3.6,
      darker(cloth, 0.5),
    );
    limb(
      pen,
      [
        [x + 4, y + 13.4],
        [x + 7, y + 13.6],
      ],
      2.2,
      darker(metal, 0.6),
    );
  }
  // Painted after the leg so that the rider's body covers its upper end.
  at(pen, x, y, 1, paintRider);
}
