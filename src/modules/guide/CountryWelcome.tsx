import { BlockInput, Button, Picture } from '@/engine';
import { Appear, Note, Part, PictureFrame, Text, Title, WindowGround } from '@/theme';
import { NewGuideEnterView } from './NewGuideEnterView';

interface CountryWelcomeProps {
  name: string;
  country: string;
  /** The picture of its lord, and that of its flag. */
  lord: string;
  flag: string;
  lines: readonly [string, string];
}

/** The screen with which a country greets a new player; a tap anywhere ends it. */
export function CountryWelcome({ name, country, lord, flag, lines }: CountryWelcomeProps) {
  return (
    <node name={name} size="full">
      <NewGuideEnterView />
      <BlockInput />
      <Button click="onEnter" pressScale={1} />
      <WindowGround />
      <node name="scene" size={[1100, 520]}>
        <Appear way="rise" />
        <Part part="ui/kit/toastBand" size={[1500, 300]} x={60} />
        <PictureFrame picture={`images/General/${lord}_large`} size={[360, 484]} x={-330} />
        <node name="flag" size={[96, 128]} x={-60} y={84}>
          <Picture sizing="custom" path={`ui/arena/${flag}`} />
        </node>
        <Title text={country} size={96} align="left" x={16} y={84} />
        <Text text={lines[0]} size={26} align="left" x={-104} y={-34} outline={3} />
        <Text text={lines[1]} size={26} align="left" x={-104} y={-80} outline={3} />
      </node>
      <Note text="点击任意处，入主城池" size={20} y={-308} />
    </node>
  );
}
