/*
 * Builds the row for one difficulty: name, limit, a strip of rewards and the button that enters.
 * LevelItem is exported by name so that the enter view can place several rows with their own level
 * and height. The reward cell is handed to EightTroopsLevelItem as a template, and the strip,
 * anchored at its left edge, grows to the right from x -160.
 */
import { Layout } from '@/engine';
import { EightTroopsLevelItem } from '@/modules/eight_troops/EightTroopsLevelItem';
import { ListRow, Note, RedButton, Title } from '@/theme';
import reward from './eight_troops_enter_reward_item';

/** A difficulty; the levels are counted from 1. */
export const LevelItem = ({ level, y }: { level: number; y: number }) => (
  <ListRow name={`level_${level}`} size={[660, 104]} y={y}>
    <EightTroopsLevelItem level={level} _rewardItem={reward} />
    <Title name="name" size={36} align="left" x={-306} y={14} />
    <Note name="limit" size={18} align="left" x={-304} y={-24} />
    <node name="rewards" size={[0, 64]} anchor={[0, 0.5]} x={-160}>
      <Layout type="horizontal" fits spacing={10} />
    </node>
    <RedButton name="enter" text="入阵" size={[140, 58]} x={238} click="onEnter" />
  </ListRow>
);

/**
 * The default export is a single row for level 1, placed at the middle.
 */
export default <LevelItem level={1} y={0} />;
