import { onPage } from '@/core/common/onPage';
import { Note, Well } from '@/theme';

type Column = readonly [text: string, x: number];

/** The well on the right of the corps' pages, with the heads of its columns. */
export const ListBoard = ({ columns, y = 147 }: { columns: readonly Column[]; y?: number }) => (
  <>
    {[1, 2].map(() => (
      <Well size={[640, 564]} {...onPage(932, 410)} />
    ))}
    {columns.map(([text, x]) => (
      <Note text={text} {...onPage(x, y)} />
    ))}
  </>
);
