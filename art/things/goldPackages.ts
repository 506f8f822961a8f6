/*
 * Paints gold in three containers on square pictures of one size. Each painter sets down its
 * container before the ingots, so that the gold lies over it, and the wagon adds its wheel after
 * them. The cart module is imported just for what it does on loading.
 */
import { at, type Pen, picture } from '../brush';
import '../land/cart';
import { paintShape } from '../paintShape';
import { GOLD_INGOT } from '../palette';
import { paintRelief } from '../people/relief';
import { placeThing } from './paintThing';

const SIZE = 96;

/** Ingots with their middles at the given places, the front ones last. */
function heap(pen: Pen, scale: number, places: readonly (readonly [x: number, y: number])[]): void {
  for (const [x, y] of places) {
    // The offset puts the ingot's own point (32, 30) on the given place: at scale 0.5, the place
    // (24, 56) gives x 8 and y 41.
    paintShape(pen, 'ingot', GOLD_INGOT, { x: x - 32 * scale, y: y - 30 * scale, scale });
  }
}

function sack(pen: Pen): void {
  placeThing(pen, 'sack', { x: 44, y: 44, scale: 0.92, word: '金', made: { cloth: 'red' } });
  heap(pen, 0.56, [
    [72, 76],
    [50, 82],
  ]);
}

function chest(pen: Pen): void {
  placeThing(pen, 'open', { x: 48, y: 50, scale: 0.98, made: { body: 'lacquer', trim: 'gold' } });
  heap(pen, 0.5, [
    [34, 36],
    [62, 36],
    [48, 30],
    [48, 40],
  ]);
}

function wagon(pen: Pen): void {
  at(pen, 112, 92, 1.22, () => paintRelief(pen, 'cart.bed'));
  heap(pen, 0.5, [
    [24, 56],
    [44, 56],
    [64, 56],
    [34, 42],
    [54, 42],
    [44, 28],
  ]);
  // The wheel comes last to cover the ingots, and needs the same place and scale as the bed to fit
  // it.
  at(pen, 112, 92, 1.22, () => paintRelief(pen, 'cart.wheel'));
}

/** Gold as it is sold: a sack, a chest, and a whole wagon. */
export const GOLD_PACKAGES = [sack, chest, wagon].map((paint) => picture(SIZE, SIZE, paint));
