/*
 * Lays out the screen of the player's lands, with the valley behind, an empty holder for the lands
 * and a bar of counters and buttons along the edge. The view component receives the prefab of a
 * land. Each entry of COUNTERS becomes a node with a fixed title and a child called num for the
 * value.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { onScreen } from '@/core/common/onScreen';
import { BlockInput } from '@/engine';
import { NewWorldResourceView } from '@/modules/new_world/lands/NewWorldResourceView';
import { LowerEdge, Note, RoundButton, Text } from '@/theme';
import { Pic } from '@/theme/Pic';
import land from './new_world_land_item';

/** Counters of the player's remaining actions today, and of his waiting time. */
const COUNTERS = [
  ['occupations', '#11090#', 20],
  ['plunders', '#11092#', 156],
  ['rest', '#11091#', 292],
] as const;

/**
 * Order of the children is the order of drawing, so the lands cover the valley and the bar covers
 * the lands. The hasten button starts hidden and sits at the height of the counters, 120 to the
 * right of the waiting time (412 - 292).
 */
export default (
  <node name="new_world_resource_view" size="full">
    <NewWorldResourceView _landPfb={land} />
    <BlockInput />
    <Pic name="valley" path="ui/scenes/lands/valley" size={[1600, 900]} />
    <node name="lands" />
    <LowerEdge {...onScreen(640, 650)} />
    {COUNTERS.map(([name, title, x]) => (
      <node name={name} {...onScreen(x, 688)}>
        <Note text={title} size={19} align="left" y={13} />
        <Text name="num" size={22} align="left" y={-12} />
      </node>
    ))}
    <RoundButton
      name="hasten"
      radius={18}
      colour="blue"
      icon="hourglass"
      active={false}
      click="onHasten"
      {...onScreen(412, 688)}
    />
    <RoundButton
      name="notices"
      radius={22}
      colour="bronze"
      icon="战报"
      caption="#60317#"
      click="onNotices"
      {...onScreen(1130, 676)}
    />
    <RoundButton
      name="area"
      radius={22}
      colour="green"
      icon="城池"
      caption="#newWorld.land.area#"
      click="onArea"
      {...onScreen(1222, 676)}
    />
    <CommonHead title="#newWorld.land.title#" />
  </node>
);
