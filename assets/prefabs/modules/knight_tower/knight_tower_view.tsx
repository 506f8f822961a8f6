/*
 * Puts the tower, the boss details, the team screen and the head bar into one tree, with
 * BlockInput to keep taps from what lies below.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { BlockInput } from '@/engine';
import { KnightTowerView } from '@/modules/knight_tower/KnightTowerView';
import { TowerNodes } from '@/modules/knight_tower/TowerNodes';
import team from './knight_tower_team_view';
import master from './master_show_view';

/**
 * Order is depth: the team screen's dim covers the boss details, while the head bar comes last and
 * stays above both.
 */
export default (
  <node name="knight_tower_view" size="full">
    <KnightTowerView />
    <BlockInput />
    <TowerNodes />
    {master}
    {team}
    <CommonHead title="#kingtower.title#" />
  </node>
);
