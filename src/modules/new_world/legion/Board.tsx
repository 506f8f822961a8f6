import { onPage } from '@/core/common/onPage';
import { Note, Part } from '@/theme';

type Column = readonly [text: string, x: number];

const [TOP, FOOT, RIGHT] = [118, 706, 1264];

/**
 * Dark panel on the right of the legion's pages with its column heads, from the x of its left edge.
 */
export const Board = ({ columns, left }: { columns: readonly Column[]; left: number }) => (
  <>
    <Part
      part="ui/kit/panelPlain"
      size={[RIGHT - left, FOOT - TOP]}
      {...onPage((left + RIGHT) / 2, (TOP + FOOT) / 2)}
    />
    {columns.map(([text, x]) => (
      <Note text={text} {...onPage(x, 146)} />
    ))}
  </>
);
