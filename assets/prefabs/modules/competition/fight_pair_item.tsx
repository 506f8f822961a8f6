/*
 * Builds the card of one fighter in a pairing, with a head and figures above the divider and the
 * state of the match below it. FightPairItem receives the round_item prefab, and round_layout is
 * the empty grid sized for such items. The lower half holds alternatives that start inactive: the
 * bye text, the rob button, the grid of rounds and the cheering row. Clicks are bound by handler
 * name, so onRob, onCheer and onCheerNotice must keep their spelling.
 */
import { Button, Layout, RichText, Sprite } from '@/engine';
import { FightPairItem } from '@/modules/competition/FightPairItem';
import {
  Divider,
  HeadFrame,
  Note,
  Panel,
  Part,
  RedButton,
  RoundButton,
  Text,
  Tooltip,
  Value,
} from '@/theme';
import { Pic } from '@/theme/Pic';
import round from './round_item';

/**
 * The grid is 276 by 60, which is four round items of 69 across and two of 30 down. Its scale of
 * 1.58 brings it to about 436 by 95 inside the 496-wide panel. Centred at y -40 it ends near -87,
 * while the cheer disc begins at -104, so the two don't touch. The rob button uses the same middle
 * as the grid, so showing both would overlap them.
 */
export default (
  <Panel name="fight_pair_item" size={[496, 400]}>
    <FightPairItem _roundName={round} />
    <HeadFrame name="head" size={112} quality={2} x={-176} y={118} />
    <node name="badge" size={[57, 44]} x={-176} y={62}>
      <Sprite />
    </node>
    <Text name="name" size={26} align="left" width={326} shrink x={-104} y={156} />
    <Note text="#competition.pair.level#" align="left" x={-104} y={120} />
    <Value name="level" align="left" x={-48} y={120} />
    <Note text="#competition.pair.power#" align="left" x={16} y={120} />
    <Value name="power" align="left" width={150} shrink x={72} y={120} />
    <Note text="#competition.pair.record#" align="left" x={-104} y={84} />
    <node name="history" anchor={[0, 0.5]} x={-48} y={84}>
      <RichText fontSize={20} lineHeight={26} />
    </node>
    <Divider width={440} y={34} />

    <Text name="bye" text="#competition.pair.bye#" y={-60} active={false} />
    <node name="round_bg" y={-40}>
      <RedButton
        name="rob"
        text="#competition.pair.rob#"
        size={[200, 62]}
        click="onRob"
        active={false}
      >
        <Note text="#competition.pair.attack#" y={-50} />
      </RedButton>
      <node name="round_layout" size={[276, 60]} scale={1.58} active={false}>
        <Layout type="rows" />
      </node>
    </node>

    <node name="cheer" y={-142} active={false}>
      <Part part="ui/kit/rounds/dark" name="cheer_disc" size={[76, 76]} x={-120}>
        <Pic path="ui/sign/drum" size={[52, 52]} />
        <Button click="onCheer" />
      </Part>
      <Text text="#4833#" size={24} align="left" x={-70} y={12} />
      <Value name="num" size={24} align="left" x={-14} y={12} />
      <Note text="#competition.pair.voices#" align="left" x={-70} y={-18} />
      <RoundButton name="notice" radius={22} icon="help" click="onCheerNotice" x={150} />
      <Tooltip name="tips" size={[330, 150]} x={60} y={116} active={false}>
        <Text text="#competition.pair.tips#" size={20} width={296} lineHeight={28} />
      </Tooltip>
    </node>
  </Panel>
);
