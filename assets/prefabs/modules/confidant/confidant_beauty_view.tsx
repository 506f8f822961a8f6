import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput } from '@/engine';
import { CLIP } from '@/modules/confidant/famousLadies';
import { ConfidantBeautyUI } from '@/modules/confidant/info/ConfidantBeautyUI';
import { LadyPicture } from '@/modules/confidant/info/LadyPicture';
import { Pavilion } from '@/modules/confidant/info/Pavilion';
import { GreenButton, SpeechBubble } from '@/theme';

/** The middle of the pavilion comes to the middle of the screen, and its edges stay outside. */
const CLOSER = { scale: 1.1, x: 55 } as const;

/** A famous lady by the pond, when lanterns rise. */
export default (
  <node name="confidant_beauty_view" size="full">
    <ConfidantBeautyUI />
    <BlockInput />
    <Pavilion name="scene" scene="ui/scenes/confidant/lights" {...CLOSER} />
    <node name="place">
      <LadyPicture name="beautyAni" size={CLIP} y={CLIP[1] / 2} />
    </node>
    <SpeechBubble name="talkNode" label="talkLb" size={[280, 120]} {...onScreen(880, 190)} />
    <GreenButton name="backBtn" text="#6262#" click="disposeSelf" {...onScreen(1170, 664)}>
      <Align right={30} bottom={26} />
    </GreenButton>
  </node>
);
