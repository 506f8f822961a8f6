import { Text } from '@/theme';

/** Columns of the officials' list: name of the text's node, id of the title, and position. */
export const COLUMNS = [
  ['office', '2400', -322, 110],
  ['name', '2401', -176, 170],
  ['rank', '2402', -58, 60],
  ['achieve', '2403', 102, 240],
  ['money', '2404', 292, 150],
] as const;

export const OfficialColumns = () => (
  <>
    {COLUMNS.map(([name, , x, width]) => (
      <Text name={name} width={width} shrink x={x} />
    ))}
  </>
);
