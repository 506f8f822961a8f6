/*
 * Builds a row with a tick box and two links, and the link element it uses for them. Clicks and
 * ticks are bound by handler names given as strings, so renaming a handler method means changing
 * the string here too.
 */
import { Button, Label, Layout, type PrefabHandler } from '@/engine';
import { CheckBox, INK, Note } from '@/theme';
import type { Place } from '@/theme/place';
import { NodeAgreement } from './NodeAgreement';

/** Words that open a page. */
export function TextLink({
  text,
  click,
  ...place
}: Place & { text: string; click: PrefabHandler }) {
  return (
    <node color={INK.gold} {...place}>
      <Label lineHeight={40} text={text} />
      <Button click={click} />
    </node>
  );
}

/** The tick under the user agreement and the privacy policy, with links to both. */
export function Agreement({ name = 'NodeAgreement', ...place }: Place) {
  // The default name is the last step of the path by which LoginByAccountView looks this node up.
  return (
    <node name={name} size={[0, 40]} {...place}>
      <NodeAgreement />
      <Layout type="horizontal" fits spacing={2} />
      <CheckBox name="toggle_choose" check="onTick" />
      <Note name="label_8" text="#23340#" />
      <TextLink name="button_privacy" text="#23338#" click="onPrivacy" />
      <Note name="label_9" text="#23341#" />
      <TextLink name="button_agreement" text="#23339#" click="onAgreement" />
    </node>
  );
}
