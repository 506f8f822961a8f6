/*
 * Collects a phone number, an SMS code and a new password typed twice, then registers the account.
 * RegisterView, PhoneFields and NewPasswordFields all sit on the root, above the fields they
 * share.
 */
import { Agreement } from '@/modules/login/Agreement';
import { Field, SmsCodeField } from '@/modules/login/fields';
import { NewPasswordFields } from '@/modules/login/NewPasswordFields';
import { PhoneFields } from '@/modules/login/PhoneFields';
import { RegisterView } from '@/modules/login/RegisterView';
import { DialogFrame, Dim, GoldButton } from '@/theme';

/**
 * Rows step down by 58 from y 142 to the agreement at -90, so a further field means moving those
 * below it. Both password fields use new-password, which asks for a fresh password instead of a
 * saved one.
 */
export default (
  <node name="register_view" size="full">
    <RegisterView />
    <PhoneFields />
    <NewPasswordFields />
    <Dim />
    <DialogFrame name="container" title="#16525#" size={[600, 470]} onClose="disposeSelf">
      <Field
        caption="#16511#"
        field="editboxAccount"
        kind="digits"
        autofill="tel-national"
        maxLength={11}
        y={142}
      />
      <SmsCodeField y={84} />
      <Field
        caption="#16513#"
        field="editboxNewPwd"
        kind="password"
        autofill="new-password"
        y={26}
      />
      <Field
        caption="#23390#"
        field="editboxNewPwdRe"
        kind="password"
        autofill="new-password"
        y={-32}
      />
      <Agreement y={-90} />
      <GoldButton name="btnRegister" text="#23381#" size={[220, 58]} y={-160} click="onRegister" />
    </DialogFrame>
  </node>
);
