/*
 * Lays out one ship on the channel page, with its owner's board below and a protection chip over
 * it. Sails and hull share the body node, whose two waves move them together. Ring, board and chip
 * are outside that node, so they don't take part in its motion.
 */
import { Animator, Button, Picture, Sprite } from '@/engine';
import { CountrySeal } from '@/modules/sea_trade/CountryFlag';
import { SeaTradeShip } from '@/modules/sea_trade/SeaTradeShip';
import { ShipText } from '@/modules/sea_trade/ShipText';
import { Chip, Plate, Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The anchor at 0.3 puts the origin low in the ship: of the height of 130, 39 lie below it and 91
 * above. Ring and chip start hidden and have to be switched on.
 */
export default (
  <node name="sea_trade_ship" size={[190, 130]} anchor={[0.5, 0.3]}>
    <SeaTradeShip />
    <Pic
      name="ring"
      path="ui/scenes/sea_trade/ring/ff5a3a"
      size={[190, 66]}
      y={-6}
      active={false}
    />
    <node name="body">
      <Wave of="y" by={2} />
      <Wave of="x" />
      <node name="sails" size={[380, 270]} x={5} y={100}>
        <Picture sizing="custom" />
      </node>
      <node name="icon" y={10}>
        <Sprite />
        <Animator />
      </node>
    </node>
    <node name="board" y={-38}>
      <Plate name="plate" size={[180, 32]} />
      <CountrySeal name="flag" size={[24, 24]} />
      <ShipText name="role" width={150} shrink />
      <ShipText name="lvl" color={0xfeffaa} />
    </node>
    <Chip name="guard" size={[98, 28]} y={-9} active={false}>
      <Pic path="ui/sign/守" size={[22, 22]} x={-33} />
      <ShipText name="time" color={0xfeffaa} align="center" x={10} />
    </Chip>
    <Button click="onTap" pressScale={1} />
  </node>
);
