import { Animator, Button, Picture, Sprite } from '@/engine';
import { CountrySeal } from '@/modules/sea_trade/CountryFlag';
import { SeaTradeShip } from '@/modules/sea_trade/SeaTradeShip';
import { ShipText } from '@/modules/sea_trade/ShipText';
import { Wave } from '@/theme';
import { Pic } from '@/theme/Pic';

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
    <CountrySeal name="flag" size={[26, 26]} y={-54} />
    <node name="role_info" y={-30}>
      <ShipText name="role" align="center" width={228} shrink />
      <ShipText name="lvl" color={0xfeffaa} align="right" x={-8} y={-23} />
    </node>
    <ShipText name="time" color={0xfeffaa} x={0} y={-53} />
    <Button click="onTap" pressScale={1} />
  </node>
);
