import { Text } from '@/theme';

/** What is told of each official: the name of its text, the id of its title, and where it stands. */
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
