import { Button, Sprite } from '@/engine';
import { Standing } from '@/modules/arena/Standing';
import { TowerGuardItem } from '@/modules/tower/TowerGuardItem';

/** The great general who guards the floor. */
export default (
  <node name="tower_guard_boss" size={[100, 150]} anchor={[0.5, 0]}>
    <TowerGuardItem _spGuardBossDie="ui/scenes/tower/beaten/56" />
    <Standing name="figure" scale={0.285} />
    <node name="touch" size={[100, 148]} y={72}>
      <Sprite />
      <Button pressScale={1} />
    </node>
  </node>
);
