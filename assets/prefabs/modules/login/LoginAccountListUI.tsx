/*
 * Login dialog over the shaded title scene: the account in use with a list to change it, the main
 * login button, and a row of other ways to log in. The view on the root, the account list and the
 * row of other logins have separate components. The account item serves twice, once as the account
 * shown at the top and once as the cell of the list, so a change to it alters both.
 */
import { TableView } from '@/core/common/TableView';
import { BlockInput, Button, Layout } from '@/engine';
import { LoginAccountListView } from '@/modules/login/LoginAccountListView';
import { NodeAccountList } from '@/modules/login/NodeAccountList';
import { OtherLogins } from '@/modules/login/OtherLogins';
import { TitleScene } from '@/modules/login/TitleScene';
import { DialogFrame, Divider, GoldButton, ListArea, Note, Part, RoundButton } from '@/theme';
import accountItem from './NodeAccountItem';

/**
 * The account node comes last so that its list, once opened, lies over the dialog: it spans y -138
 * to 78 and covers the login button at 26 and the row below. It starts inactive, and the
 * triangle's button calls onOpenList. The row of round buttons has width 0 because its Layout fits
 * it to its contents, with 52 between buttons. The table is 400 by 192 in a panel of 424 by 216, a
 * margin of 12 on each side.
 */
export default (
  <node name="LoginAccountListUI" size="full">
    <LoginAccountListView />
    <BlockInput />
    <TitleScene shaded />
    <DialogFrame name="container" title="#16526#" close={null} size={[560, 430]} y={-106}>
      <GoldButton name="btnLoginByPhone" text="#24015#" size={[280, 64]} y={26} click="onLogin" />
      <Divider name="ui_a_bg1" width={440} y={-30} />
      <Note name="lblTips" text="#24010#" y={-54} />
      <node name="layout" size={[0, 100]} y={-122}>
        <OtherLogins />
        <Layout type="horizontal" fits spacing={52} />
        <RoundButton name="btnPhone" icon="mail" caption="#24016#" click="onPhone" />
        <RoundButton name="btnAccount" icon="account" caption="#16522#" click="onAccount" />
        <RoundButton name="btnQQ" icon="friends" caption="#24000#" click="onQQ" />
        <RoundButton name="btnWX" icon="chat" caption="#24002#" click="onWX" />
        <RoundButton name="btnFacebook" icon="book" caption="Facebook" click="onFacebook" />
        <RoundButton name="btnHelp" icon="help" caption="帮助" click="onHelp" />
      </node>
      <node name="nodeAccountList" y={116}>
        <NodeAccountList />
        {accountItem}
        <node name="btnOpenList" size={[56, 56]} x={172}>
          <Part part="ui/kit/triangle" scale={1.4} />
          <Button click="onOpenList" />
        </node>
        <Part part="ui/kit/panelPlain" name="list" size={[424, 216]} y={-146} active={false}>
          <ListArea name="svAccount" size={[400, 192]}>
            <TableView cell={accountItem} spacing={6} />
          </ListArea>
        </Part>
      </node>
    </DialogFrame>
  </node>
);
