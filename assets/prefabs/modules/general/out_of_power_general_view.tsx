/*
 * Lays out a notice with a general's head, name and tip on a panel over a dimmed screen. The
 * button sits on the dimming, so clicks on the background go to onBgClick, while the panel has no
 * button of its own here.
 */
import { Button } from '@/engine';
import { NewOutOfPowerGeneral } from '@/modules/general/older/NewOutOfPowerGeneral';
import { Dim, HeadFrame, Note, Panel, Text } from '@/theme';

export default (
  <node name="out_of_power_general_view" size="full">
    <NewOutOfPowerGeneral />
    <Dim>
      <Button click="onBgClick" pressScale={1} />
    </Dim>
    <Panel name="container" size={[520, 210]}>
      <HeadFrame name="head" size={120} x={-160} />
      <Text name="generalName" size={26} align="left" x={-76} y={36} />
      <Note name="tips" size={20} width={310} align="left" lineHeight={30} x={-76} y={-18} />
    </Panel>
  </node>
);
