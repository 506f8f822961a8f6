import {
  BlockInput,
  BRUSH_FONT,
  Button,
  Label,
  Mask,
  Picture,
  type PrefabContent,
  Sprite,
} from '@/engine';
import { Dim, INK, Part, RedButton, Rich, TapToGoOn } from '@/theme';
import { Pic } from '@/theme/Pic';
import { Turning } from '@/theme/Turning';
import { onScreen } from './onScreen';
import { WonEntrance } from './WonEntrance';
import { Beside } from './WonPerson';
import { WonStage } from './WonStage';

const SCENE = 'ui/scenes/won';
const MIDDLE = onScreen(640, 290);
/** Size of the stroke, which suits the longest name. */
const WRITING = [720, 170] as const;

interface WonProps {
  name?: string;
  active?: boolean;
  isHasty?: boolean;
  /** Names of the parts, for screens that look for them. */
  dim?: string;
  picture?: string;
  word?: string;
  saying?: string;
  go?: string;
  goText?: string;
  /** The name as a picture, in place of letters. */
  writing?: PrefabContent;
  /** Comes with the sentence, once the name stands. */
  children?: PrefabContent;
}

/** The stage on which everything new appears, over any screen: its `WonStage` presents one prize or several. */
export const Won = ({
  name = 'won',
  active = true,
  isHasty = false,
  dim = 'mask',
  picture = 'picture',
  word = 'word',
  saying = 'saying',
  go = 'go',
  goText = '#won.go#',
  writing,
  children,
}: WonProps) => (
  <node name={name} size="full" active={active}>
    <WonEntrance />
    <WonStage
      isHasty={isHasty}
      picture={`thing/${picture}`}
      word={`writing/${word}`}
      saying={`foot/${saying}`}
      go={`foot/${go}`}
    />
    <BlockInput />
    <node name="ground" size="full">
      {/* Twice as dark as beneath a dialog, so that no text behind shines through the words. */}
      <Part part="ui/kit/dim" size="full" />
      <Dim name={dim}>
        <Button click="onTap" pressScale={1} />
      </Dim>
    </node>
    <Pic name="rays" path="" size={[1280, 1280]} {...MIDDLE}>
      <Turning speed={-3} />
    </Pic>
    <Pic name="light" path="" size={[1280, 1280]} {...MIDDLE}>
      <Turning />
    </Pic>
    <node name="ring" size={[520, 520]} angle={144} {...MIDDLE}>
      <Picture sizing="custom" path={`${SCENE}/ring`} fillFrom="clock" />
    </node>
    <node name="thing">
      <node name={picture}>
        <Sprite sizing="custom" />
      </node>
    </node>
    <Pic name="dust" path={`${SCENE}/dust`} size={[1600, 900]} />
    <Pic path={`${SCENE}/dusk`} size={[1600, 380]} {...onScreen(640, 620)} />
    <Pic name="stroke" path={`${SCENE}/stroke/red`} size={[900, 156]} {...onScreen(640, 584)} />
    <node name="deed" color={INK.gold} {...onScreen(336, 582)}>
      <Label fontFamily={BRUSH_FONT} fontSize={36} outlineWidth={5} outlineColor={0x1a0b07} />
    </node>
    <node name="writing" size={WRITING} anchor={[0, 0.5]} {...onScreen(650 - WRITING[0] / 2, 578)}>
      <Mask />
      {writing ?? (
        <node name={word} x={WRITING[0] / 2}>
          <Label
            fontFamily={BRUSH_FONT}
            maxWidth={520}
            shrink
            gradient={[0xfffbe0, 0xffdf8a, 0xe89a3c]}
            outlineWidth={12}
            outlineColor={0x5a120d}
          />
        </node>
      )}
    </node>
    <Pic name="signature" path="" size={[420, 130]} {...onScreen(1010, 578)} />
    <Beside name="beside" />
    <node name="foot">
      <Rich name={saying} size={24} {...onScreen(640, 662)} />
      <RedButton name={go} text={goText} click="onGo" size={[170, 58]} {...onScreen(1100, 582)} />
      {children}
      <TapToGoOn {...onScreen(640, 696)} />
    </node>
  </node>
);
