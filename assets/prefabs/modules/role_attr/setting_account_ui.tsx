/*
 * Builds the account panel of the settings dialog: a top-aligned list of rows over two buttons for
 * the agreement and privacy texts. Clicks are passed on by handler name, and the rows share one
 * helper.
 */
import { Button, Layout, type PrefabContent, type PrefabHandler } from '@/engine';
import { SettingAccountView } from '@/modules/role_attr/SettingAccountView';
import { GreenButton, ListRow, Part, Text, Value } from '@/theme';

interface EntryProps {
  name: string;
  text: string;
  click?: PrefabHandler;
  children?: PrefabContent;
}

/**
 * `click` decides the kind of row. With it the row gets an arrow and a button; without it both are
 * left out, as in `account_bind`, which shows the `login_name` value at its right end instead.
 */
function Entry({ name, text, click, children }: EntryProps) {
  return (
    <ListRow name={name} size={[560, 76]}>
      <Text text={text} size={22} align="left" x={-250} />
      {children}
      {click !== undefined && (
        <>
          <Part part="ui/kit/arrow" scale={0.7} x={240} />
          <Button click={click} />
        </>
      )}
    </ListRow>
  );
}

/**
 * `body` has no height of its own and is anchored at its top edge, so it grows downwards from y
 * 214 as the layout fits the rows.
 */
export default (
  <node name="setting_account_ui" size={[588, 446]}>
    <SettingAccountView />
    <node name="body" size={[560, 0]} anchor={[0.5, 1]} y={214}>
      <Layout fits spacing={12} />
      <Entry name="account_bind" text="#15079#">
        <Value name="login_name" align="right" width={300} shrink x={250} />
      </Entry>
      <Entry name="account_change" text="#15080#" click="onChangeAccount" />
      <Entry name="choose_server" text="#15081#" click="onChooseServer" />
    </node>
    <GreenButton
      name="btn_agreement"
      text="#23339#"
      size={[190, 54]}
      x={-120}
      y={-176}
      click="showAgreement"
    />
    <GreenButton
      name="btn_privacy"
      text="#23338#"
      size={[190, 54]}
      x={120}
      y={-176}
      click="showPrivacy"
    />
  </node>
);
