import { onScreen } from '@/core/common/onScreen';
import { BlockInput, Button, Picture } from '@/engine';
import { Appear, GreatLetters, Part, SpeechBubble, TapToGoOn } from '@/theme';
import { Pic } from '@/theme/Pic';
import { NewGuideEnterView } from './NewGuideEnterView';

interface CountryWelcomeProps {
  country: 'shu' | 'wei' | 'wu';
  /** The picture of its flag. */
  flag: string;
  /** Words of its hero for his followers. */
  words: string;
}

/** A new lord comes home from his first victory, and not alone; a tap anywhere lets them all in. */
export function CountryWelcome({ country, flag, words }: CountryWelcomeProps) {
  return (
    <node name={`new_guide_enter_${country}`} size="full">
      <NewGuideEnterView />
      <BlockInput />
      <Button click="onEnter" pressScale={1} />
      <node name="scene" size={[1600, 900]}>
        <Pic path={`ui/scenes/first_minutes/homecoming/${country}`} size={[1600, 900]} />
        <node {...onScreen(880, 206)}>
          <Appear after={0.7} />
          <SpeechBubble text={words} size={[292, 84]} />
        </node>
      </node>
      <Pic path="ui/scenes/won/stroke/red" size={[800, 104]} y={296}>
        <node name="flag" size={[66, 88]} x={-330} y={-4}>
          <Picture sizing="custom" path={`ui/arena/${flag}`} />
        </node>
        <GreatLetters text="三百户百姓，随主公回城" size={44} x={-12} />
      </Pic>
      <Part part="ui/kit/toastBand" size={[560, 44]} y={-334}>
        <TapToGoOn text="点击任意处入城" />
      </Part>
    </node>
  );
}
