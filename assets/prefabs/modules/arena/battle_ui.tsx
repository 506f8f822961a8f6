/*
 * Shows the battle history in a side panel, with a list of ordinary battles above and one of top
 * battles below, each with its own row prefab. Both scroll areas are named content, so they can be
 * told apart only through their parents, normal and noontide. The panel blocks input, or a tap on
 * it would reach the dimmed backdrop and close the window.
 */
import { BlockInput, Button } from '@/engine';
import { ArenaBattleView } from '@/modules/arena/ArenaBattleView';
import { ShareDuelPanel } from '@/modules/arena/ShareDuelPanel';
import { ArrowButton, CloseButton, Dim, Heading, Panel, Quiet, ScrollArea } from '@/theme';
import battle from './arena_battle_item';
import topBattle from './arena_top_battle_item';

/**
 * The container hangs by its right edge, so its children count from there: the middle is at -300,
 * and the arrow at -606 sits just outside the left edge.
 */
const WIDTH = 600;
/** Panel that slides in from the right edge; a tap beside it closes it. */
export default (
  <node name="battle_ui" size="full">
    <ArenaBattleView _battlePrefab={battle} _topBattlePrefab={topBattle} />
    <Dim>
      <Button click="close" pressScale={1} />
    </Dim>
    <node name="container" size={[WIDTH, 640]} anchor={[1, 0.5]} x={640} y={-30}>
      <BlockInput />
      <Panel size={[WIDTH, 640]} x={-WIDTH / 2} />
      <node name="normal" x={-WIDTH / 2}>
        <Heading text="#5395#" width={536} y={288} />
        <ScrollArea name="content" size={[544, 338]} y={96} />
        <Quiet name="empty" text="#athletics.history.empty#" scale={0.52} y={96} />
      </node>
      <node name="noontide" x={-WIDTH / 2}>
        <Heading text="#5379#" width={536} y={-98} />
        <ScrollArea name="content" size={[544, 180]} y={-210} />
      </node>
      <CloseButton name="close" x={-34} y={292} click="close" />
      <ArrowButton name="arrow" x={-WIDTH - 6} click="close" />
    </node>
    <ShareDuelPanel title="#2032#" />
  </node>
);
