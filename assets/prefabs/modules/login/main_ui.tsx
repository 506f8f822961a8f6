/*
 * Builds the screen shown before the game starts, with the server choice, the start button, side
 * buttons and legal notices over the title scene. Groups at the edges use Align to follow the
 * screen, while the server panel and the start button keep fixed places near the centre. MainView
 * sits on the root, and the buttons name their handlers.
 */
import { Align, BlockInput, Button, Layout, Picture } from '@/engine';
import { MainView } from '@/modules/login/MainView';
import { TitleScene } from '@/modules/login/TitleScene';
import { INK, Note, Part, RedButton, RoundButton, Text, Title } from '@/theme';

/** Short lines that the law wants players to read. */
function Notices({ name, texts }: { name: string; texts: Record<string, string> }) {
  // Each key of texts becomes a node name and each value its text, in the order written. The row
  // fits its own width, which lets the outer Layout place two such rows side by side.
  return (
    <node name={name} size={[0, 24]}>
      <Layout type="horizontal" fits spacing={14} />
      {Object.entries(texts).map(([line, text]) => (
        <Note name={line} text={text} size={16} />
      ))}
    </node>
  );
}

/**
 * The side column is anchored at its top, so it grows downwards as buttons are added. The server
 * name, its state picture and the bare V of the version are starting values until code replaces
 * them. The notices band stretches between the left and right edges and is 62 high; the version
 * stands 80 above the bottom to stay clear of it.
 */
export default (
  <node name="main_ui" size="full">
    <MainView />
    <BlockInput />
    <TitleScene />
    <node name="layout" size={[60, 0]} anchor={[0.5, 1]}>
      <Align right={20} top={32} />
      <Layout fits spacing={30} />
      <RoundButton
        name="change_account"
        radius={28}
        icon="account"
        caption="账号"
        click="_changeAccount"
      />
      <RoundButton name="btnNotice" radius={28} icon="notice" caption="公告" click="onNotice" />
      <RoundButton name="cg" radius={28} icon="skip" caption="动画" click="onFilm" />
    </node>
    <node name="picAge" size={[88, 84]}>
      <Align left={20} top={24} />
      <Part part="ui/kit/plate" name="frame" size="full" />
      <Text name="age" text="12+" size={28} color={INK.gold} y={12} />
      <Note text="适龄提示" size={18} y={-20} />
      <Button click="onAge" />
    </node>
    <Part part="ui/kit/panelPlain" name="server" size={[360, 56]} y={-113}>
      <node name="state" size={[18, 18]} x={-148}>
        <Picture sizing="custom" path="ui/server/d1414" />
      </node>
      <Text
        name="server_name"
        text="正在寻找服务器"
        size={24}
        width={190}
        shrink
        align="left"
        x={-128}
      />
      <Part part="ui/kit/divider" size={[28, 1.5]} angle={90} x={70} />
      <Text name="change_text" text="#15093#" color={INK.gold} x={122} />
      <Button click="onServer" />
    </Part>
    <RedButton name="start" size={[260, 84]} y={-202} click="onStart">
      <Title text="开始游戏" size={42} />
    </RedButton>
    <node name="versionPlace">
      <Align right={16} bottom={80} />
      <Note name="labelVersion" text="V" size={16} outline={4} align="right" />
    </node>
    <Part part="ui/kit/dim" name="notices" size={[1280, 62]}>
      <Align left={0} right={0} bottom={0} />
      <node name="first" size={[0, 24]} y={14}>
        <Layout type="horizontal" fits spacing={14} />
        <Note name="tips_1" text="#15090#" />
        <Note name="tips_2" text="#15091#" />
      </node>
      <node name="second" size={[0, 24]} y={-14}>
        <Layout type="horizontal" fits spacing={14} />
        <Notices name="layout1" texts={{ tips_3: '#23333#', tips_4: '#23334#' }} />
        <Notices
          name="layout2"
          texts={{ tips_5: '#23335#', tips_6: '#23336#', tips_7: '#23337#' }}
        />
      </node>
    </Part>
  </node>
);
