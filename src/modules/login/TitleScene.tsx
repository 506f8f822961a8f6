import { Picture, type PrefabContent } from '@/engine';
import { Part } from '@/theme';
import { TitleGround } from './TitleGround';

interface TitleSceneProps {
  /** Darkens the landscape behind a panel, and moves the game's name above it. */
  shaded?: boolean;
  children?: PrefabContent;
}

/** The landscape behind all screens of the login, with the game's name. */
export function TitleScene({ shaded = false, children }: TitleSceneProps) {
  return (
    <node name="mainBg">
      <TitleGround />
      <Picture path="ui/login/title_bg" />
      {children}
      {shaded && <Part part="ui/kit/dim" name="spMask" size={[1280, 720]} opacity={120} />}
      <node name="signin_logo" y={shaded ? 236 : 120} scale={shaded ? 0.56 : 1}>
        <Picture path="ui/login/signin_logo" />
      </node>
    </node>
  );
}
