import { VexaPath } from '@/config/VexaPath';
import { type Node, Picture, setGrey } from '@/engine';

const MISSING = 120;

/** Shows the arms that a task asks for; those that somebody brings are lit. */
export function showArms(area: Node, needs: readonly number[], fits: readonly boolean[]): void {
  for (const [index, sign] of area.children.entries()) {
    const picture = sign.getComponent(Picture);
    sign.active = needs[index] > 0;
    if (picture && needs[index] > 0) {
      picture.path = `${VexaPath.COMMAND_UI}ui_d_986_${needs[index]}`;
    }
    sign.opacity = fits[index] ? 255 : MISSING;
    setGrey(sign, !fits[index]);
  }
}
