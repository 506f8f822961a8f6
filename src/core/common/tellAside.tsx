import { UIManager } from '@/core/manager/UIManager';
import { Align, instantiate, type Node } from '@/engine';
import { Chip, Text } from '@/theme';
import { FitAround } from '@/theme/FitAround';
import { AsideLine } from './AsideLine';

/** Place of the line above the buttons in the lower left corner. */
const LINE = (
  <node name="aside" size="full">
    <node name="place" y={-184}>
      <Align left={12} />
      <node name="line">
        <AsideLine />
        <Chip name="band" size={[0, 34]} anchor={[0, 0.5]}>
          <FitAround around="text" room={32} />
        </Chip>
        <Text name="text" size={20} align="left" x={16} />
      </node>
    </node>
  </node>
);

let panel: Node | null = null;

/** Tells what goes on without the player, at the edge of whatever he looks at. What he does himself is told by `inform`. */
export function tellAside(text: string, isGood = true): void {
  if (!panel?.isValid) {
    panel = instantiate(LINE);
    UIManager.instance.tips.addChild(panel);
  }
  panel.getComponentsInChildren(AsideLine)[0].tell(text, isGood);
}
