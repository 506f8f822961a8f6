/*
 * Lays out a dialog with two tabbed pages over a dimmed screen, one for a mobile number with an
 * SMS code and one for a new password typed twice with an SMS code. Each page carries its own
 * panel component beside its fields, while the tabs report to one onTab handler and the frame
 * closes through disposeSelf. The two pages share one spot, so only one of them can be on at a
 * time.
 */
import { AccountChangePwdPanel } from '@/modules/login/AccountChangePwdPanel';
import { AccountUpgradePanel } from '@/modules/login/AccountUpgradePanel';
import { Field, SmsCodeField } from '@/modules/login/fields';
import { NewPasswordFields } from '@/modules/login/NewPasswordFields';
import { PhoneFields } from '@/modules/login/PhoneFields';
import { RoleAttrAccountView } from '@/modules/login/RoleAttrAccountView';
import { DialogFrame, Dim, GoldButton, Note, TopTabs, Well } from '@/theme';

/**
 * The password page starts inactive, so the first tab's page is the one on display at opening.
 * Both pages hold a child named btnSure, so a search by that name has to start from the page and
 * not from the root.
 */
export default (
  <node name="role_attr_coount_ui" size="full">
    <RoleAttrAccountView />
    <Dim />
    <DialogFrame
      name="container"
      title="#24015#"
      close="btnclose"
      onClose="disposeSelf"
      size={[640, 460]}
    >
      <TopTabs
        names={['toggleAccountUpgrade', 'toggleChangePwd']}
        texts={['#23382#', '#23383#']}
        check="onTab"
        x={-65}
        y={156}
      />
      <Well size={[592, 308]} y={-32} />
      <node name="nodeAccountUpgrade" y={-38}>
        <AccountUpgradePanel />
        <PhoneFields />
        <Field
          name="node_mobile"
          caption="#16511#"
          field="editboxAccount"
          kind="digits"
          autofill="tel-national"
          maxLength={11}
          y={100}
        />
        <SmsCodeField y={44} />
        <Note name="label_tip" text="#23387#" width={520} y={-20} />
        <GoldButton name="btnSure" text="#23386#" size={[200, 58]} y={-102} click="onSure" />
      </node>
      <node name="nodeChangePwd" y={-38} active={false}>
        <AccountChangePwdPanel />
        <NewPasswordFields />
        <Field
          name="node_newPwd"
          caption="#23389#"
          field="editboxNewPwd"
          kind="password"
          autofill="new-password"
          y={110}
        />
        <Field
          name="node_newPwdRe"
          caption="#23390#"
          field="editboxNewPwdRe"
          kind="password"
          autofill="new-password"
          y={54}
        />
        <SmsCodeField y={-2} />
        <GoldButton name="btnSure" text="#8#" size={[200, 58]} y={-102} click="onSure" />
      </node>
    </DialogFrame>
  </node>
);
