import { onScreen } from '@/core/common/onScreen';
import { Align, BlockInput } from '@/engine';
import { CLIP } from '@/modules/confidant/famousLadies';
import { ConfidantBeautyUI } from '@/modules/confidant/info/ConfidantBeautyUI';
import { LadyPicture } from '@/modules/confidant/info/LadyPicture';
import { Pavilion } from '@/modules/confidant/info/Pavilion';
import { GreenButton, SpeechBubble } from '@/theme';

/** Enlarged pavilion, moved so that its middle is that of the screen. */
const CLOSER = { scale: 1.1, x: 55 } as const;

/** Screen of a famous lady in the evening. */
export default (
  <node name="confidant_beauty_view" size="full">
    <ConfidantBeautyUI />
    <BlockInput />
    <Pavilion name="scene" scene="ui/scenes/confidant/lights" {...CLOSER} />
    <node name="place">
      <Align />
      <LadyPicture name="beautyAni" size={CLIP} y={CLIP[1] / 2} />
    </node>
    <SpeechBubble name="talkNode" label="talkLb" size={[280, 120]} {...onScreen(880, 190)} />
    <GreenButton name="backBtn" text="#6262#" click="disposeSelf" {...onScreen(1170, 664)}>
      <Align right={30} bottom={26} />
    </GreenButton>
  </node>
);
