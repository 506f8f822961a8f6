/*
 * Builds the sign-up stage: a row of zones to be filled with the item prefab, a round button below
 * it and a check box for automatic sign-up.
 */
import { onScreen } from '@/core/common/onScreen';
import { Layout } from '@/engine';
import { SignupUI } from '@/modules/competition/SignupUI';
import { CheckBox, LowerEdge, RoundButton } from '@/theme';
import item from './sign_up_item';

/**
 * The lower edge and the button share the screen point 640, 650, so they must be moved together.
 */
export default (
  <node name="competition_sign_up_view" size="full">
    <SignupUI _itemPfb={item} />
    <node name="zones" size={[1180, 440]} {...onScreen(640, 376)}>
      <Layout type="horizontal" spacing={20} />
    </node>
    <LowerEdge radius={72} {...onScreen(640, 650)} />
    <RoundButton
      name="sign_up"
      radius={58}
      icon="flag"
      caption="#competition.signup.button#"
      click="onSignUp"
      {...onScreen(640, 650)}
    />
    <CheckBox
      name="auto"
      text="#competition.signup.auto#"
      check="onAuto"
      textWidth={150}
      {...onScreen(760, 682)}
    />
  </node>
);
