/*
 * Shows the title scene with input blocked and puts LoginBySDKView on the root.
 */
import { BlockInput } from '@/engine';
import { LoginBySDKView } from '@/modules/login/LoginBySDKView';
import { TitleScene } from '@/modules/login/TitleScene';

export default (
  <node name="LoginBySDKUI" size="full">
    <LoginBySDKView />
    <BlockInput />
    <TitleScene />
  </node>
);
