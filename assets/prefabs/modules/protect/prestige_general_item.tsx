/*
 * One general in the hall of an office, with PrestigeGeneralItemView on its root. The whole card
 * calls onSelect, while the recruit button on it has a handler of its own, onRecruit.
 */
import { Button } from '@/engine';
import { StandingFigure } from '@/modules/general/insight/StandingFigure';
import { PrestigeGeneralItemView } from '@/modules/protect/PrestigeGeneralItemView';
import { GreenButton, Note, Plate, SpeechBubble, Stamp, Text } from '@/theme';
import { Pic } from '@/theme/Pic';

/** Half of the hall, from below the head bar. */
const SIZE = [408, 659] as const;
/**
 * Height of the name plate's middle. Name and layer sit 13 above and 15 below it, and achieve_icon
 * uses it too, so the foot of the card moves as one.
 */
const PLATE = -264;

/**
 * The column's anchor lies 40 above its lower end, so y={-190} sets that point level with the
 * border's middle and close to the figure's feet at -196.
 */
export default (
  <node name="prestige_general_item" size={SIZE}>
    <PrestigeGeneralItemView />
    <Pic name="achieve_bg" path="ui/scenes/boards/blaze" size={[420, 420]} y={-10} opacity={120} />
    <Pic name="border" path="ui/scenes/marks/ring/gold" size={[250, 120]} y={-190} active={false} />
    <StandingFigure name="icon" scale={0.85} y={-196} />
    <Pic
      name="column"
      path="ui/scenes/nobility/column"
      size={[200, 600]}
      anchor={[0.5, 40 / 600]}
      x={-54}
      y={-190}
    />
    <SpeechBubble name="bubble" size={[186, 96]} x={108} y={224} />
    <Plate size={[196, 64]} y={PLATE} />
    <Text name="name" size={24} width={180} shrink y={PLATE + 13} />
    <Note name="layer" size={19} width={180} shrink y={PLATE - 15} />
    <Button click="onSelect" pressScale={1} />
    <node name="achieve_icon" x={140} y={PLATE}>
      <Stamp name="stamp" text="#protect.general.reached#" x={-44} y={4} />
      <GreenButton
        small
        name="recruit"
        text="#protect.general.recruit#"
        size={[112, 46]}
        x={4}
        click="onRecruit"
      />
    </node>
  </node>
);
