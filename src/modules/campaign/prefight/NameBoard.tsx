import { UIItem } from '@/core/common/UIItem';
import { BRUSH_FONT, Label, Node, ref } from '@/engine';
import { GOLD_LETTERS, Part } from '@/theme';
import type { Place } from '@/theme/place';

/** Margin of the board above and below the name. */
const MARGIN = 18;
/** Longer names are written smaller. */
const LETTERS = 3;

/** The name of an enemy, running down a board that is as long. */
export class NameBoard extends UIItem {
  private _board = ref(Node, 'board');
  private _title = ref(Label, 'title');

  show(name: string): void {
    this._title.text = name;
    this._board.height = this._title.node.height + 2 * MARGIN;
    this.node.scale = Math.min(1, LETTERS / name.length);
  }
}

/** Vertical name board, positioned by the middle of its upper edge. */
export const NameDown = (place: Place) => (
  <node {...place}>
    <NameBoard />
    <Part part="ui/kit/panelPlain" name="board" size={[84, 200]} anchor={[0.5, 1]} />
    <node name="title" anchor={[0.5, 1]} y={-MARGIN}>
      <Label
        fontFamily={BRUSH_FONT}
        fontSize={54}
        lineHeight={58}
        maxWidth={62}
        gradient={GOLD_LETTERS}
        outlineWidth={5}
        outlineColor={0x2d0806}
      />
    </node>
  </node>
);
