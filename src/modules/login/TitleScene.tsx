import { Picture } from '@/engine';
import { Part } from '@/theme';
import { TitleGround } from './TitleGround';
import { Traffic } from './Traffic';
import { Wings } from './Wings';

/** Clouds and ships by their pictures, with the middle of each; the far ones first. */
const DRIFTING = [
  { picture: 'cloud', x: -438, y: -72, scale: 0.94, speed: 6 },
  { picture: 'cloud', x: 458, y: -50, scale: 0.85, speed: 5 },
  { picture: 'cloud', x: -242, y: -158, scale: 0.62, speed: 4 },
  { picture: 'cloud', x: 256, y: -162, scale: 0.66, speed: 4 },
  { picture: 'junk_red', x: -316, y: -202, speed: 0, waves: 1 },
  { picture: 'junk_blue', x: 311, y: -204, speed: 0, waves: 1 },
  { picture: 'junk_han', x: -502, y: -207, speed: 0, waves: 2.5 },
  { picture: 'junk_wei', x: 492, y: -213, speed: 0, waves: 2.5 },
];
/** Cranes above the game's name. */
const CRANES = [
  { x: -310, y: 322, scale: 0.8 },
  { x: -258, y: 306, scale: 1.1 },
  { x: -216, y: 328, scale: 0.7 },
];
/** Lets cranes cross the screen every 40 seconds. */
const CRANE_SPEED = 46;

interface TitleSceneProps {
  /** Darkens the landscape behind a panel, and moves the game's name above it. */
  shaded?: boolean;
}

/** The landscape behind all screens of the login, with what moves in it and the game's name. */
export function TitleScene({ shaded = false }: TitleSceneProps) {
  return (
    <node name="mainBg">
      <TitleGround />
      <Picture path="ui/login/title_land" />
      {DRIFTING.map(({ picture, speed, waves = 0, ...place }) => (
        <node {...place}>
          <Picture path={`ui/world/${picture}`} />
          <Traffic speed={speed} waves={waves} />
        </node>
      ))}
      {CRANES.map((place) => (
        <node {...place}>
          <Wings />
          <Traffic speed={CRANE_SPEED} />
        </node>
      ))}
      {shaded && <Part part="ui/kit/dim" name="spMask" size={[1600, 900]} opacity={60} />}
      <node name="signin_logo" y={shaded ? 230 : 120} scale={shaded ? 0.55 : 1}>
        <Picture path="ui/login/signin_logo" />
      </node>
    </node>
  );
}
