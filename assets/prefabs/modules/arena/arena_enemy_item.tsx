import { Sprite } from '@/engine';
import { ArenaEnemyView } from '@/modules/arena/ArenaEnemyView';
import { Standing } from '@/modules/arena/Standing';
import { Part, Plate, RedButton, Seal, Text, Title, Value } from '@/theme';

/** Stands where the plinth touches the stage. */
export default (
  <node name="arena_enemy_item">
    <ArenaEnemyView />
    <node name="plinth" size={[260, 200]}>
      <Sprite sizing="custom" />
    </node>
    <Standing name="avatar" scale={0.69} />
    <Part part="ui/kit/titlePlaque" name="plaque" size={[150, 42]}>
      <Title name="rank" size={28} y={1} />
    </Part>
    <Plate name="plate" size={[240, 56]} y={-58}>
      <Seal name="country" size={[32, 32]} x={-94} />
      <Text name="name" align="left" width={180} shrink x={-70} y={12} />
      <Value name="power" size={18} align="left" width={180} shrink x={-70} y={-12} />
    </Plate>
    <RedButton small name="btnChallenge" text="#athletics.challenge#" size={[130, 46]} y={-111} />
  </node>
);
