import { pictures } from '../pictures';
import { tableThing } from '../things/tableThings';

/** Folders of the tables' small pictures. */
const FOLDERS = ['Item', 'Medal', 'MilitaryBook'];

/** A thing as it lies on the anvil, by the name of its small picture: "ui/scenes/thing/weapon_110". */
export default (name: string) => {
  for (const folder of FOLDERS) {
    const subject = pictures.describe(`images/${folder}/${name}`);
    if (subject) return tableThing(`${folder}/${name}`, subject, true);
  }
  return undefined;
};
