import { picture } from '../brush';
import type { Drawing } from '../Drawing';
import figure from './figure';

/** How much of a half figure is seen behind his men. */
const HEIGHT = 350;

/** Somebody who only ever stands against the player, to below the belt: "ui/scenes/foe/chengyuanzhi". */
export default (name: string): Drawing => {
  const { width, paint } = figure(name);
  return { ...picture(width, HEIGHT, paint), isFleeting: true };
};
