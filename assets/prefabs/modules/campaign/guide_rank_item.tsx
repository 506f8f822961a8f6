/*
 * Shows one place of a ranking: a square cell with the badge of the place, and below it server,
 * player and power. The cell exists twice on one spot, as wait_icon for a vacant place and as
 * player_icon, which starts inactive.
 */
import { Picture, Sprite } from '@/engine';
import { GuideRankItem } from '@/modules/campaign/prefight/GuideRankItem';
import { INK, Note, Part, Text } from '@/theme';

/**
 * Places count from 1 but the array from 0, so place 1 finds its badge at index 0.
 */
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
/**
 * Shared by both cells, so that they cover each other exactly.
 */
const SIZE = 84;

/**
 * The note in wait_icon lands at 32 - 80 = -48, the very line of player_name_lab, so the two
 * should not show together.
 */
export default (
  <Part part="ui/kit/listRow" name="guide_rank_item" size={[118, 186]}>
    <GuideRankItem _rankIconAry={PLACES.map((place) => `ui/scenes/prefight/rank/${place}`)} />
    <Part part="ui/kit/cellEmpty" name="wait_icon" size={[SIZE, SIZE]} y={32}>
      <node size={[44, 44]}>
        <Picture sizing="custom" path="ui/sign/剑" />
      </node>
      <Note text="#cup.champion.none#" size={18} y={-80} />
    </Part>
    <Part part="ui/kit/cells/4" name="player_icon" size={[SIZE, SIZE]} y={32} active={false}>
      <node name="icon" size={[SIZE - 8, SIZE - 8]}>
        <Sprite sizing="custom" />
      </node>
    </Part>
    <node name="rank_icon" size={[36, 36]} x={-42} y={74}>
      <Sprite sizing="custom" />
    </node>
    <Note name="server_name_lab" size={16} width={108} shrink y={-24} />
    <Text name="player_name_lab" size={20} width={108} shrink y={-48} />
    <Text name="power_name_lab" size={18} color={INK.gold} width={116} shrink y={-72} />
  </Part>
);
