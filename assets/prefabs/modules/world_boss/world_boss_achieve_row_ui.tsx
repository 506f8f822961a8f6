/*
 * Lays out one row of the achievement rewards: the name, the share, the reward cells and, on the
 * right, the state of the reward. The cells are made from the prefab handed over as _cellPrefab.
 */
import { RichText } from '@/engine';
import { RewardRow, Rewards } from '@/modules/world_boss/RewardRow';
import { WorldBossAchieveRowView } from '@/modules/world_boss/WorldBossAchieveRowView';
import { GoldButton, INK, Pulse, Seal, Stamp, Text, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import cell from './world_boss_reward_item_ui';

/**
 * The button, the unfinished note and the stamp all stand at x 250, so they would cover each other
 * if more than one were shown. The light and its frame share the node "ready", which lets one
 * switch show or hide both.
 */
export default (
  <RewardRow name="world_boss_achieve_row_ui">
    <WorldBossAchieveRowView _cellPrefab={cell} />
    <node name="ready">
      <Pic path="ui/scenes/offers/rowLight" size={[726, 105]}>
        <Pulse />
      </Pic>
      <Pic path="ui/scenes/offers/rowReady" size={[726, 105]} />
    </node>
    <node name="name" anchor={[0, 0.5]} x={-326}>
      <RichText fontSize={20} />
    </node>
    <Title name="share" size={42} x={-208} y={1} />
    <Rewards x={-130} />
    <Seal name="double" text="倍" x={124} y={20} />
    <GoldButton name="getBtn" text="#6342#" size={[136, 54]} x={250} />
    <Text name="notFinish" text="#tournament.uncompleted#" size={22} color={INK.sand} x={250} />
    <Stamp name="got" text="#tournament.got#" x={250} />
  </RewardRow>
);
