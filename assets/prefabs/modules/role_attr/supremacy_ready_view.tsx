/*
 * Shows the full-screen announcement of a new stage: a foe's picture, an animated heading, two
 * lines on target and functions, the time left, and a button that calls `onTakeReward`. Elements
 * are placed by screen position through `onScreen`.
 */
import { onScreen } from '@/core/common/onScreen';
import { Animator, ease, tween } from '@/engine';
import { SupremacyReadyView } from '@/modules/role_attr/SupremacyReadyView';
import {
  CloseButton,
  Dim,
  Glory,
  GoldButton,
  Note,
  Plate,
  Rich,
  Stroke,
  Title,
  Value,
  Well,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * The first entry names the rich text node and the second is its caption. Index 0 lands at height
 * 470 and index 1 at 530, both inside the well behind them.
 */
const LINES = [
  ['target', '#50214#'],
  ['functions', '#50215#'],
] as const;

export default (
  <node name="supremacy_ready_view" size="full">
    <SupremacyReadyView />
    <Dim />
    <Glory quality={7} scale={0.72} {...onScreen(640, 190)} />
    <Pic name="foe" path="" size={[380, 340]} {...onScreen(640, 196)} />
    <node name="stage" {...onScreen(652, 372)}>
      <Animator
        playOnLoad
        defaultClip="finish"
        motions={{
          // Start values are set in the motion itself, so every play begins large and transparent.
          // `backOut` takes the scale slightly past 1 before it settles, which gives the heading
          // its stamp-like landing.
          finish: (node) => {
            node.scale = 2.2;
            node.opacity = 0;
            return tween(node).to(0.35, { scale: 1, opacity: 255 }, ease.backOut);
          },
        }}
      />
      <Stroke name="stroke" size={62} />
      <Title text="霸业新程" size={28} x={-240} />
    </node>
    <Well size={[760, 132]} {...onScreen(640, 506)} />
    {LINES.map(([name, caption], index) => (
      <node {...onScreen(640, 470 + index * 60)}>
        <Note text={caption} size={20} align="left" x={-350} />
        <Rich name={name} align="left" width={570} x={-236} />
      </node>
    ))}
    <Plate size={[270, 38]} {...onScreen(640, 600)}>
      <Value name="leftTime" width={250} shrink />
    </Plate>
    <GoldButton
      name="takeBtn"
      text="#50218#"
      size={[200, 60]}
      click="onTakeReward"
      {...onScreen(640, 660)}
    />
    <CloseButton click="onClose" {...onScreen(1110, 60)} />
  </node>
);
