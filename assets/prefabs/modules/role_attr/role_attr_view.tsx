/*
 * Builds the dialog for the player's own role: portrait, name and level at the left, sections for
 * skill, office and titles at the right, and a row of round buttons at the foot. The title and
 * foot buttons are made from the tables TITLES and ENTRIES. Clicks are strings with a handler name
 * and, after a colon, an argument, so that onOpen serves many buttons. Skill and office each have
 * a second node for the closed state in the same place, and just one of each pair is meant to
 * show.
 */
import { CommonConfig } from '@/core/config/CommonConfig';
import { RoleTitleEnum } from '@/core/enum/RoleEnum';
import { Button, Layout, Picture } from '@/engine';
import { Portrait } from '@/modules/role_attr/Portrait';
import { RoleAttrView } from '@/modules/role_attr/RoleAttrView';
import {
  Bar,
  CloseButton,
  DialogFrame,
  Dim,
  GoldButton,
  GreenButton,
  Heading,
  Note,
  Part,
  RedDot,
  RoundButton,
  Text,
  Title,
  Value,
  Well,
} from '@/theme';

/**
 * Pictures for ranks 1 to 3, so a rank stands at its number less one: rank 1 at index 0, rank 3 at
 * index 2. The view gets the whole list, and title buttons start with the first picture.
 */
const RANK_ICONS = [1, 2, 3].map((rank) => `ui/tournament/ui_d_63_${rank}`);

/** Titles: button, name, ranking and number. */
const TITLES = [
  ['officer_btn', '名臣', '官职榜', RoleTitleEnum.OFFICER],
  ['athletics_rank_btn', '武魁', '竞技榜', RoleTitleEnum.ATHLETICS_RANK],
  ['tournament_rank_btn', '战神', '比武榜', RoleTitleEnum.TOURNAMENT_RANK],
] as const;

/**
 * Node name, caption, icon and click, from left to right. An icon has its own key, which may
 * differ from the caption, as for rechargeBtn. The layout places the buttons, so a new entry needs
 * no position: five of radius 29 with gaps of 70 take 570, and a sixth would bring that to 698 of
 * the dialog's 900.
 */
const ENTRIES = [
  ['systemBtn', '设置', '设置', 'onOpen:SETTING_VIEW'],
  ['rechargeBtn', '充值', '黄金', 'onRecharge'],
  ['giftBtn', '礼包码', '礼包', 'onOpen:GIFT_TICKET_VIEW'],
  ['serviceBtn', '客服', '聊天', 'onOpen:CUSTOMER_SERVICE_VIEW'],
  ['accountBtn', '账号', '账号', 'onOpen:ROLE_ATTR_ACCOUNT_VIEW'],
] as const;

/**
 * Open and closed notes begin at the same x: majestyBox at 128 with its text at -254 gives -126,
 * the x of closedMajestyBox, and the office pair works alike. The frame is told to draw no close
 * button because content holds its own. Rows of width 0 grow with their content: those for name
 * and level from the middle, title_node from its left anchor. Three titles of 166 with gaps of 16
 * take 530 and reach x = 276 in the box, still inside the well's half width of 292. Title buttons
 * and their flags start inactive.
 */
export default (
  <node name="role_attr_view" size="full">
    <RoleAttrView _rankIconAry={RANK_ICONS} />
    <Dim />
    <DialogFrame name="container" size={[900, 580]} title="主公" close={null}>
      <node name="content">
        <CloseButton name="close" x={440} y={280} click="disposeSelf" />

        <Portrait name="portrait" size={204} head="headPic" x={-306} y={130}>
          <Part part="ui/kit/toastBand" size={[188, 34]} y={-76} />
          <Text text="更换头像" size={18} y={-76} />
          <Button click="onOpen:ROLE_AVATAR_VIEW" />
        </Portrait>
        <node name="nameBox" size={[0, 40]} x={-306} y={0}>
          <Layout type="horizontal" fits spacing={10} />
          <node name="countryIcon" size={[30, 40]}>
            <Picture sizing="custom" />
          </node>
          <Text name="nameLabel" size={24} width={226} shrink />
        </node>
        <node size={[0, 30]} x={-306} y={-40}>
          <Layout type="horizontal" fits spacing={10} />
          <Note text="等级" size={20} />
          <Value name="lbLevel" />
        </node>
        <GreenButton
          small
          name="changeNameBtn"
          text="改名"
          x={-306}
          y={-88}
          click="onOpen:ROLE_CHANGE_NAME_VIEW"
        />

        <Well size={[584, 364]} x={128} y={50} />
        <Heading text="主公技" width={540} x={128} y={204} />
        <node name="majestyBox" x={128} y={150}>
          <Note text="主公技等级" size={20} align="left" x={-254} y={14} />
          <Value name="lbMajestyLv" text="0" align="left" x={-144} y={14} />
          <Bar name="majestyBar" colour="green" width={330} x={-89} y={-16} />
          <Text name="lbMajestyExp" size={18} align="right" x={76} y={14} />
          <GoldButton name="majestySkillBtn" text="加点" size={[130, 52]} x={186} click="onSkills">
            <RedDot name="redPoint" x={60} y={22} active={false} />
          </GoldButton>
        </node>
        <Note
          name="closedMajestyBox"
          text="主公技尚未开放"
          size={20}
          align="left"
          x={-126}
          y={150}
        />

        <Heading text="官职" width={540} x={128} y={90} />
        <node name="officeBox" x={128} y={48}>
          <Title name="lbOffice" text="暂无官职" size={28} align="left" x={-254} />
          <GreenButton
            small
            name="officesBtn"
            text="查看"
            size={[130, 46]}
            x={186}
            click="onOpen:OFFICER_VIEW"
          />
        </node>
        <Note
          name="closedOfficeBox"
          text={`${CommonConfig.OFFICE_OPEN_LEVEL}级后可在朝中任职`}
          size={20}
          align="left"
          x={-126}
          y={48}
        />

        <Heading text="称号" width={540} x={128} y={4} />
        <node name="titleBox" x={128} y={-66}>
          <Note name="no_title" text="名列三甲者方有称号" size={20} align="left" x={-254} y={20} />
          <node name="title_node" size={[0, 92]} anchor={[0, 0.5]} x={-254}>
            <Layout type="horizontal" fits spacing={16} />
            {TITLES.map(([name, text, ranking, title]) => (
              <Part part="ui/kit/listRow" name={name} size={[166, 84]} active={false}>
                <node name="icon" size={[52, 52]} x={-48}>
                  <Picture sizing="custom" path={RANK_ICONS[0]} />
                </node>
                <Text text={text} size={22} align="left" x={-14} y={12} />
                <Note text={ranking} align="left" x={-14} y={-16} />
                <Part part="ui/kit/goldTag" name="flag" x={54} y={36} active={false}>
                  <Text text="佩戴" size={16} color={0x5a2d10} />
                </Part>
                <Button click={`onTitle:${title}`} />
              </Part>
            ))}
          </node>
        </node>

        <node size={[0, 60]} y={-192}>
          <Layout type="horizontal" fits spacing={70} />
          {ENTRIES.map(([name, caption, icon, click]) => (
            <RoundButton name={name} radius={29} caption={caption} icon={icon} click={click} />
          ))}
        </node>
      </node>
    </DialogFrame>
  </node>
);
