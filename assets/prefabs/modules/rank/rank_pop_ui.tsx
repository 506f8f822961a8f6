/*
 * The card of a ranked player, with a head and three captioned lines that RankPopInfo finds by
 * name.
 */
import { RankPopInfo } from '@/modules/rank/RankPopInfo';
import { HeadFrame, Note, Text, TipPanel } from '@/theme';

/**
 * Numbers both the node names and the lists given to RankPopInfo, so they stay matched; the lines
 * lie at -14, -50 and -86.
 */
const LINES = [0, 1, 2];

export default (
  <TipPanel name="rank_pop_ui" size={[320, 258]} quality={5}>
    <RankPopInfo
      _keys={LINES.map((line) => `key_${line}`)}
      _values={LINES.map((line) => `value_${line}`)}
    />
    <HeadFrame name="head" size={92} quality={5} x={-92} y={62} />
    <Text name="name" size={26} align="left" width={170} shrink x={-32} y={82} />
    <Note name="level" size={20} align="left" x={-32} y={44} />
    {LINES.flatMap((line) => [
      <Note name={`key_${line}`} size={20} align="left" x={-138} y={-14 - line * 36} />,
      <Text name={`value_${line}`} align="left" width={200} shrink x={-74} y={-14 - line * 36} />,
    ])}
  </TipPanel>
);
