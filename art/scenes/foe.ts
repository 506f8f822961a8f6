import { picture } from '../brush';
import type { Drawing } from '../Drawing';
import figure from './figure';

/** Height of the visible part of the figure, behind his men. */
const HEIGHT = 350;

/** Enemy who never belongs to the player, down to below the belt: "ui/scenes/foe/chengyuanzhi". */
export default (name: string): Drawing => {
  const { width, paint } = figure(name);
  return { ...picture(width, HEIGHT, paint), isFleeting: true };
};
