/*
 * An outlined label without text, accompanied by HurtTxt.
 */
import { Label } from '@/engine';
import { HurtTxt } from '@/modules/battle/HurtTxt';

export default (
  <node name="hurt_txt">
    <Label fontSize={44} outlineWidth={6} outlineColor={0x3a0a06} />
    <HurtTxt />
  </node>
);
