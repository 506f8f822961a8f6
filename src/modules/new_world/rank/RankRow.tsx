import { countryOf } from '@/config/CountryConfig';
import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import { ListRow, Text, Value } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';
import { NewWorldRankItem } from './NewWorldRankItem';

const { SHU, WU, WEI } = COUNTRY_TYPE;

/** Column positions of both rankings, from the middle of a row. */
export const COLUMNS = {
  place: -342,
  country: -282,
  player: -130,
  legion: 96,
  score: 318,
  /** Position of a legion's name in the ranking without players. */
  loneLegion: -42,
  loneScore: 278,
} as const;

interface RankRowProps extends Place {
  /** Whether it is for a player, with his name, or for a legion. */
  ofPlayer?: boolean;
  own?: boolean;
}

/** Row of a ranking. */
export const RankRow = ({ ofPlayer = false, own = false, ...place }: RankRowProps) => (
  <ListRow size={[784, 58]} kind={own ? 'own' : 'plain'} {...place}>
    <NewWorldRankItem />
    {[1, 2, 3].map((medal) => (
      <Pic
        name={`ui_d_63_${medal}`}
        path={`ui/scenes/rank/medal/${medal}`}
        size={[45, 52]}
        active={false}
        x={COLUMNS.place}
      />
    ))}
    <Text name="lb_num" size={21} outline={4} width={70} shrink x={COLUMNS.place} />
    {[SHU, WU, WEI].map((country) => (
      <Pic
        name={`ui_d_${country}`}
        path={`ui/scenes/marks/flag/${countryOf(country).name}`}
        size={[29, 50]}
        active={false}
        x={COLUMNS.country}
      />
    ))}
    {ofPlayer && <Text name="lb_own_name" size={21} width={240} shrink x={COLUMNS.player} />}
    <Text
      name="lb_legion_name"
      size={ofPlayer ? 20 : 22}
      width={200}
      shrink
      x={ofPlayer ? COLUMNS.legion : COLUMNS.loneLegion}
    />
    <Value
      name="lb_score"
      size={22}
      width={150}
      shrink
      x={ofPlayer ? COLUMNS.score : COLUMNS.loneScore}
    />
  </ListRow>
);
