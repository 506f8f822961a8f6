import { Button } from '@/engine';
import { ConfidantTalkPanel } from '@/modules/confidant/talk/ConfidantTalkPanel';
import { GreenButton, HeadFrame, ON_PAPER, Part, Rich, Text } from '@/theme';

/** Dialogue panel, which grows downwards. */
export default (
  <node name="confidant_talk_view" size={[340, 147]}>
    <ConfidantTalkPanel />
    <node name="talkNode">
      <Part part="ui/kit/speechBubble" name="bubble" size={[340, 147]} anchor={[0, 1]} />
      <HeadFrame name="iconBg" size={84} quality={4} x={-146} y={78} />
      <Text name="name" size={20} align="left" outline={3} x={-90} y={110} />
      <Text name="desc" anchor={[0, 1]} width={200} lineHeight={28} {...ON_PAPER} />
      <GreenButton small name="btnFight" text="#confidant.fight#" size={[104, 44]} x={-146} y={4} />
    </node>
    <node name="hintNode">
      <Part part="ui/kit/speechBubble" name="bubble" size={[340, 147]} x={-34} y={66} />
      <Rich name="hintText" width={300} {...ON_PAPER} x={-34} y={74} />
    </node>
    <Button pressScale={1} />
  </node>
);
