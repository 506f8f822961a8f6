import { onPage } from '@/core/common/onPage';
import { ReuseScrollCtl } from '@/core/common/ReuseScrollCtl';
import { ScrollView } from '@/engine';
import { ListArea, Note, Well } from '@/theme';
import { STEP } from './CropsPage';

type Column = readonly [text: string, x: number];

/** Dark panel on the right of the corps pages, with its column heads. */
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

interface RowsProps {
  name: string;
  /** Number of visible rows. */
  count: number;
  /** Height of the first row. */
  first: number;
  step?: number;
}

/** List of rows on a `ListBoard`. */
export const Rows = ({ name, count, first, step = STEP }: RowsProps) => (
  <ListArea
    name={name}
    size={[620, count * step]}
    {...onPage(932, first + ((count - 1) * step) / 2)}
  >
    <ScrollView horizontal={false} vertical />
    <ReuseScrollCtl />
  </ListArea>
);
