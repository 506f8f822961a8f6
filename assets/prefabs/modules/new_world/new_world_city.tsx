/*
 * Builds a city on the map together with its marks: flag, battle and spy effects, name, news and a
 * stack of status bars. Marks scaled by 1 / ZOOM, or 1.5625, come out at their own size when the
 * map is at its initial zoom. The title and news nodes have no such scale, so there a font size of
 * 31 looks like about 20. Most of the status marks start inactive and wait to be switched on.
 */
import { Animator, Layout, PageText, type PrefabContent, Sprite } from '@/engine';
import { NewWorldCity } from '@/modules/new_world/map/NewWorldCity';
import { Bar, BarText, INK, Title } from '@/theme';
import { Pic } from '@/theme/Pic';
import type { Place } from '@/theme/place';

/** Initial zoom of the map, for which the marks are drawn at full size. */
const ZOOM = 0.64;
/**
 * Width and height shared by the wall and spy bars, so the two line up in the stack.
 */
const BAR = [158, 27] as const;
/**
 * The position in this list is the index into _flagFrames. The siege view's country list starts
 * with qun instead, so the two orders can't be swapped.
 */
const FLAGS = ['shu', 'wu', 'wei', 'qun'];

/** Animation that plays while its node is active. */
const Effect = ({ children, ...place }: Place & { children?: PrefabContent }) => (
  <node scale={1 / ZOOM} {...place}>
    <Sprite />
    <Animator />
    {children}
  </node>
);

/**
 * Effect spreads its props after its own scale, so a scale passed in wins. The arrowEff needs
 * that: barLayout is already enlarged by 1 / ZOOM, and a second factor would make it about 2.44
 * times its size.
 */
export default (
  <node name="new_world_city" anchor={[0.5, 0.42]}>
    <Sprite sizing="trimmed" />
    <NewWorldCity _flagFrames={FLAGS.map((side) => `ui/scenes/marks/flag/${side}`)} />
    <Effect name="circleEff" active={false} />
    <node name="flag" size={[44, 76]} anchor={[0.34, 0.5]} scale={1 / ZOOM} active={false}>
      <Sprite sizing="custom" />
    </node>
    <node name="attackEffNode" y={20} active={false}>
      <Effect name="fireAni" y={22} />
      <Effect name="attackAni" y={22} />
    </node>
    <node name="spyEffNode" active={false}>
      <Effect name="spyAni" />
    </node>
    <node name="title" color={INK.cream}>
      <PageText fontSize={31} outlineWidth={8} />
    </node>
    <node name="news" color={INK.gold} active={false}>
      <PageText fontSize={36} outlineWidth={9} />
    </node>
    <node name="barLayout" scale={1 / ZOOM} anchor={[0.5, 0]}>
      <Layout type="vertical" reversed fits spacing={4} />
      <node name="wallStrength" size={BAR} active={false}>
        <Bar name="progressBar" colour="red" width={BAR[0]} height={BAR[1]} />
        <node name="value" color={INK.cream}>
          <PageText fontSize={19} outlineWidth={3} />
        </node>
      </node>
      <node name="spy" size={BAR} active={false}>
        <Bar name="progressBar" colour="green" width={BAR[0]} height={BAR[1]} />
        <BarText text="情报刺探中" />
      </node>
      <Pic name="mass" path="ui/scenes/marks/pennon" size={[92, 40]} active={false}>
        <Title text="集结" size={24} y={3} />
      </Pic>
      <Effect name="arrowEff" scale={1} active={false} />
    </node>
  </node>
);
