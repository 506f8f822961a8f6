import { Button, Sprite } from '@/engine';
import { TowerGuardItem } from '@/modules/tower/TowerGuardItem';

/** An ordinary guard; his soles lie at 0, 0. */
export default (
  <node name="tower_guard" size={[80, 110]} anchor={[0.5, 0]}>
    <TowerGuardItem _spGuardDie="ui/scenes/tower/beaten/36" />
    <node name="figure" anchor={[0.5, 0.04]} scale={0.37}>
      <Sprite />
    </node>
    <node name="touch" size={[70, 108]} y={52}>
      <Sprite />
      <Button pressScale={1} />
    </node>
    <node name="sign" size={[70, 46]} y={129}>
      <Button pressScale={1} click="_grardCallBack" />
    </node>
  </node>
);
