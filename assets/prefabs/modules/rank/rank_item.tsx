/*
 * A line of the ranking, shared in two ways: as a whole it is the template for the rows of
 * rank_ui, while its columns and their distances serve the headings and the player's own line
 * there.
 */
import { ArenaCountry } from '@/config/CountryConfig';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { Button, Sprite } from '@/engine';
import { RankItem } from '@/modules/rank/RankItem';
import { Divider, ON_PAPER, Text } from '@/theme';

const { SHU, WU, WEI } = COUNTRY_TYPE;
/**
 * Index 0 holds the medal for place 1.
 */
const MEDALS = [1, 2, 3].map((place) => `ui/scenes/rank/medal/${place}`);
/**
 * Indexed by country id, so ids without a flag keep an empty entry instead of moving the others
 * up.
 */
const FLAGS = Array.from({ length: 4 }, (_, id) =>
  [SHU, WU, WEI].includes(id) ? ArenaCountry.getCountryFlag(id).replace('.png', '') : '',
);
/** Columns by their distance from the middle of the list. */
export const COLUMNS = { place: -262, name: -196, country: 84, value: 200 } as const;

/** Columns of a line; the player's own line is written in light letters. */
export function RankColumns({ ink }: { ink: { color: number; outline?: number } }) {
  // The fragment puts RankItem on whatever node surrounds it. Picture and text share a column for
  // place and country; the pictures start switched off.
  return (
    <>
      <RankItem _rankIconAry={MEDALS} _countryIconAry={FLAGS} />
      <node name="rank_icon" size={[34, 39]} x={COLUMNS.place} y={3} active={false}>
        <Sprite sizing="custom" />
      </node>
      <Text name="key_0" size={22} x={COLUMNS.place} {...ink} />
      <Text name="key_1" size={22} align="left" width={248} shrink x={COLUMNS.name} {...ink} />
      <node name="country_icon" size={[34, 34]} x={COLUMNS.country} active={false}>
        <Sprite sizing="custom" />
      </node>
      <Text name="key_2" size={20} x={COLUMNS.country} {...ink} />
      <Text name="key_3" size={22} x={COLUMNS.value} {...ink} />
    </>
  );
}

export default (
  <node name="rank_item" size={[600, 45]}>
    <Button pressScale={0.98} />
    <RankColumns ink={ON_PAPER} />
    <Divider width={580} y={-22} />
  </node>
);
