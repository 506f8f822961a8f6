/*
 * Lays out the strip of team cards between two arrows, with a page text under the right one;
 * TeamListComp receives the card as its prefab.
 */
import { Layout } from '@/engine';
import { TeamListComp } from '@/modules/troop_team/TeamListComp';
import { ArrowButton, Text } from '@/theme';
import item from './team_item';

/**
 * The content is 158 high, like a card, and starts with no width; its Layout has fits set.
 */
export default (
  <node name="team_list_comp" size={[1280, 158]}>
    <TeamListComp _itemPrefab={item} />
    <node name="content" size={[0, 158]}>
      <Layout type="horizontal" fits spacing={14} />
    </node>
    <ArrowButton left name="left_btn" click="_onLeft" x={-596} />
    <ArrowButton name="right_btn" click="_onRight" x={596} />
    <Text name="page" size={20} outline={4} x={596} y={-52} />
  </node>
);
