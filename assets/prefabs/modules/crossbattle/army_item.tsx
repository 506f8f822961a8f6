/*
 * Lays out one camp on the map with its flag, two walking guards, a name plate and a speech
 * bubble, all under one button calling onTap. ArmyItem receives the picture paths and finds the
 * guards by node path.
 */
import { MultipleEffect } from '@/core/common/MultipleEffect';
import { Button, Layout, Sprite } from '@/engine';
import { Banner } from '@/modules/campaign/Banner';
import { ArmyItem } from '@/modules/crossbattle/fight/ArmyItem';
import { Sentry } from '@/modules/crossbattle/fight/Sentry';
import { Speech } from '@/modules/crossbattle/fight/Speech';
import { Plate, Seal, Text } from '@/theme';

/** The ways of the guards: where each begins, and how far he walks. */
const GUARDS = [
  [-52, -14, 56],
  [58, -24, -50],
] as const;
/**
 * camp('elite') gives images/modules/campaign/npc_elite; the taken camp follows the same naming.
 */
const camp = (name: string) => `images/modules/campaign/npc_${name}`;

/**
 * Guard paths and guard nodes both come from GUARDS, so guards/guard_0 and guards/guard_1 stay in
 * step when an entry is added. The first guard walks from -52 by 56 to x 4, the second from 58 by
 * -50 to x 8.
 */
export default (
  <node name="army_item" size={[120, 120]}>
    <ArmyItem
      _camps={['soldier', 'team', 'elite', 'cave', 'corps', 'general'].map(camp)}
      _takenCamp={camp('taken')}
      _flags={['ui/scenes/campaign/flag/theirs', 'ui/scenes/campaign/flag/ours']}
      _ourLetter="汉"
      _sentries={GUARDS.map((_, index) => `guards/guard_${index}`)}
    />
    <Button click="onTap" />
    <node name="camp" anchor={[0.5, 0.28]} scale={1.15}>
      <Sprite />
    </node>
    <Banner name="flag" x={50} y={-18} scale={0.68} />
    <node name="guards">
      {GUARDS.map(([x, y, way], index) => (
        <node name={`guard_${index}`} anchor={[0.5, 0.174]} x={x} y={y}>
          <Sprite />
          <MultipleEffect />
          <Sentry way={way} />
        </node>
      ))}
    </node>
    <Plate name="plate" size={[120, 30]} y={-56}>
      <Layout type="horizontal" fits paddingLeft={16} paddingRight={14} spacing={10} />
      <Text name="name" size={18} />
      <Text name="attacks" size={18} />
      <Seal name="seal" text="破" size={[26, 26]} />
    </Plate>
    <Speech name="speech" y={110} />
  </node>
);
