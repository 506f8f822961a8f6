import { pictures } from '../pictures';
import { tableThing } from '../things/tableThings';

/** An item as it lies on the anvil, by the name of its small picture: "ui/scenes/thing/weapon_110". */
export default (name: string) => {
  const subject = pictures.describe(`images/Item/${name}`);
  return subject && tableThing(`Item/${name}`, subject, true);
};
