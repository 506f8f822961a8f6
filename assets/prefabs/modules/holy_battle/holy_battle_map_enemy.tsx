/*
 * Builds one guard on the map: a hidden ring at his feet, a touch area around his body and a
 * hidden glow above his head.
 */
import { Button } from '@/engine';
import { HolyBattlePost } from '@/modules/holy_battle/HolyBattlePost';
import { Pulse } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Height of a guard's middle above his feet, and his touch area. */
const MIDDLE = 84;
const TOUCH = { width: 150, below: 96, above: 136 } as const;
const HEIGHT = TOUCH.below + TOUCH.above;

/**
 * The anchor is the share of the touch area below the middle: 96 / 232, about 0.41. Set at y 84,
 * the area therefore reaches from 84 - 96 = -12, just under the feet, up to 84 + 136 = 220.
 */
export default (
  <node name="holy_battle_map_enemy">
    <HolyBattlePost />
    <Pic name="ring" path="ui/scenes/boards/groundRing" size={[230, 102]} y={-2} active={false}>
      <Pulse />
    </Pic>
    <node
      name="spIcon"
      size={[TOUCH.width, HEIGHT]}
      anchor={[0.5, TOUCH.below / HEIGHT]}
      y={MIDDLE}
    >
      <Button pressScale={1} />
    </node>
    <Pic
      name="light"
      path="ui/scenes/boards/pinGlow"
      size={[116, 116]}
      y={MIDDLE + 104}
      z={-1}
      active={false}
    >
      <Pulse />
    </Pic>
  </node>
);
