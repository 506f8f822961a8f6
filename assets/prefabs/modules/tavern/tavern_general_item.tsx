/*
 * Builds one row of the general list: face, name, a relife note and four attributes, each with a
 * second text for the points to be added.
 */
import { Button } from '@/engine';
import { TavernGeneralItem } from '@/modules/tavern/TavernGeneralItem';
import { HeadFrame, INK, Note, Part, Text } from '@/theme';

/**
 * Node name and right edge of each attribute value. The name is also the stem of the second text,
 * so solider gives soliderAdd.
 */
const COLUMNS = [
  ['leader', -100],
  ['power', 34],
  ['wit', 168],
  ['solider', 318],
] as const;

/**
 * A value ends at x and its addition begins at x + 6: power ends at 34 and powerAdd starts at 40,
 * so neither moves when the other grows.
 */
export default (
  <Part part="ui/kit/listRow" name="tavern_general_item" size={[836, 62]}>
    <TavernGeneralItem />
    <Button pressScale={1} />
    <HeadFrame name="face" size={50} x={-382} />
    <Text name="generalName" size={24} align="left" width={112} shrink x={-348} />
    <Note name="relife" size={22} x={-206} />
    {COLUMNS.map(([name, x]) => (
      <>
        <Text name={name} size={22} align="right" x={x} />
        <Text name={`${name}Add`} size={18} color={INK.gain} align="left" x={x + 6} />
      </>
    ))}
  </Part>
);
