import { onPage } from '@/core/common/onPage';
import { Note, Part } from '@/theme';

type Column = readonly [text: string, x: number];

const [TOP, FOOT, RIGHT] = [118, 706, 1264];

/** The board at the right of a legion's page, from a place on, with the heads of its columns. */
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
