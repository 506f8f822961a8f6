import { Animator, Button, Flesh, Picture, Sprite } from '@/engine';
import { Billow } from '@/modules/sea_trade/Billow';
import { CountryFlags } from '@/modules/sea_trade/CountryFlags';
import { SeaTradeShip } from '@/modules/sea_trade/SeaTradeShip';
import { Swell } from '@/modules/sea_trade/Swell';
import { Pic } from '@/modules/shop/place';
import { Text } from '@/theme';

/** The sails of a country, by its number. */
const SAILS = { 1: 'shu', 2: 'wu', 3: 'wei' } as const;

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
      <Swell reach={2} seconds={3.6} />
      {Object.entries(SAILS).map(([country, sails]) => (
        <node name={country} size={[380, 270]} x={5} y={100} active={false}>
          <Picture sizing="custom" path={`ui/scenes/sea_trade/sailing/${sails}`} />
          <Flesh />
          <Billow isFull />
        </node>
      ))}
      <node name="icon" y={10}>
        <Sprite />
        <Animator />
      </node>
    </node>
    <node name="role_info" y={-30}>
      <node name="seals">
        <CountryFlags size={[24, 24]} />
      </node>
      <Text name="role" outline={4} />
      <Text name="lvl" outline={4} color={0xfeffaa} align="right" x={-8} y={-23} />
    </node>
    <Text name="time" outline={4} color={0xfeffaa} align="left" x={0} y={-53} />
    <Button click="onTap" pressScale={1} />
  </node>
);
