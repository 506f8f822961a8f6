import { iconPicture } from '../icon';

/** Attributes of generals: "ui/scenes/stats/leader". */
export default {
  leader: iconPicture({ glyph: 'flying-flag', material: 'red' }),
  attack: iconPicture({ glyph: 'sharp-halberd', material: 'steel' }),
  mental: iconPicture({ glyph: 'secret-book', material: 'blue' }),
  soldiers: iconPicture({ glyph: 'round-shield', material: 'bronze' }),
};
