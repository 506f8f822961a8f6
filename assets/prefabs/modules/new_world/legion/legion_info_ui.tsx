/*
 * Builds the legion's headquarters page: officers and cities in the scene on the left, a panel of
 * facts and texts on the right. The placement tables below are mapped into nodes whose names come
 * from a suffix or an index, so reordering the flags or cities renames their nodes. Later siblings
 * cover earlier ones, and the order runs from figures through flags and cities to the officers'
 * plates. Page y grows downwards, while y inside a node grows upwards.
 */
import { onPage } from '@/core/common/onPage';
import { TradePlace } from '@/core/common/TradePlace';
import { Button, EditBox, Sprite } from '@/engine';
import { Banner } from '@/modules/new_world/legion/Banner';
import { Emblem } from '@/modules/new_world/legion/Emblem';
import { LegionInfoView } from '@/modules/new_world/legion/LegionInfoView';
import { LegionOccupyItem } from '@/modules/new_world/legion/LegionOccupyItem';
import {
  Heading,
  INK,
  Note,
  Part,
  Plate,
  RedDot,
  Rich,
  RoundButton,
  ScrollArea,
  Seal,
  Stripe,
  Text,
  Title,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Ends in a slash because both uses append to it: headquarters for the scene, and officer/ plus
 * the picture name for the figures.
 */
const SCENE = 'ui/scenes/legion/';
/**
 * Middle of the right-hand panel in page x. With a width of 384 the panel spans 882 to 1266, and
 * its headings, stripes, texts and sign button are centred on the same value.
 */
const PANEL = 1074;
/**
 * Width of the panel's content, 20 inside the panel on either side: 902 to 1246. Captions start at
 * 912 and values end at 1236, both 10 further in; these two are written out and do not follow a
 * change here. The rich texts do follow: they are 344 - 20 = 324 wide and start at 10 - 172 =
 * -162, which gives the same inset of 10.
 */
const WIDTH = 344;
/**
 * Officers, those behind first: picture, seal, suffix of the name's node, middle of the figure and
 * of the plate.
 */
const OFFICERS = [
  ['deputy_1', '副', '1', 276, 226, 466],
  ['deputy_2', '副', '2', 584, 632, 466],
  ['commander', '帅', '', 430, 429, 498],
] as const;
/** Places of the three best cities on the table. */
const CITIES = [
  [428, 560],
  [214, 574],
  [652, 578],
] as const;
/** Flags in place of the other cities. */
const FLAGS = [
  [104, 540],
  [226, 506],
  [316, 522],
  [560, 512],
  [612, 496],
  [690, 510],
  [778, 556],
  [318, 600],
  [536, 606],
] as const;
/**
 * Buttons along the bottom: node name, caption, icon, colour and handler. They stand 80 apart, at
 * 56, 136, 216 and 296. The red dot is tied to index 0 and not to a name, so btn_reward has to
 * stay first to keep it.
 */
const ORDERS = [
  ['btn_reward', '#legion.info.reward#', '宝箱', 'red', 'onReward'],
  ['btn_all', '#legion.info.all#', '旗', 'green', 'onAllCities'],
  ['btn_recruit', '#legion.info.recruit#', '公告', 'bronze', 'onRecruit'],
  ['btn_setting', '#legion.info.setting#', '设置', 'dark', 'onSetting'],
] as const;
/**
 * Node name and caption of the figures under the title, placed 35 apart at 174, 209 and 244. Even
 * indexes get a stripe, so the first and third lines are striped; at 34 high it stays within its
 * own line.
 */
const FACTS = [
  ['lb_member_num', '#legion.info.members#'],
  ['lb_sign_num', '#legion.info.signs#'],
  ['lb_city_num', '#legion.info.cities#'],
] as const;
/** Texts of the legion: suffix of the nodes, heading, middle and height. */
const TEXTS = [
  ['declaration', '#legion.info.declaration#', 294, 359, 92, 'onDeclarationEnded'],
  ['notice', '#legion.info.notice#', 424, 498, 106, 'onNoticeEnded'],
] as const;

/**
 * OFFICERS is mapped twice so that the plates come after the cities and are not covered by them.
 * An empty suffix turns into 0 for the figure and plate nodes but adds nothing to lb_legion_name.
 * A city node carries the same LegionOccupyItem as a row of the full city list and repeats its
 * child names city, lbName, lbOccupancy and lbScore. In TEXTS an edit box (eb_) and a scrolled
 * text (lb_) fill the same rectangle, so size and middle must be changed for both. The quills
 * repeat the headings' heights, 294 and 424.
 */
export default (
  <TradePlace name="legion_info_ui" scene={`${SCENE}headquarters`}>
    <LegionInfoView />
    <node name="centerPanel">
      <node name="content">
        <Banner name="banner" {...onPage(96, 280)}>
          <Emblem y={74}>
            <Button click="_changeIconBtnHander" />
          </Emblem>
          <RoundButton
            name="btn_change_icon"
            radius={18}
            icon="刷新"
            click="_changeIconBtnHander"
            x={46}
            y={34}
          />
        </Banner>
        <node name="officers">
          {OFFICERS.map(([picture, , end, x]) => (
            <Pic
              name={end || '0'}
              path={`${SCENE}officer/${picture}`}
              size={[320, 270]}
              active={false}
              {...onPage(x, 328)}
            />
          ))}
        </node>
        <Plate size={[150, 32]} {...onPage(796, 424)} />
        <Text name="lb_city" size={19} color={INK.gain} width={136} shrink {...onPage(796, 424)} />
        <node name="flags">
          {FLAGS.map(([x, y], index) => (
            <Pic name={`${index}`} path="" size={[26, 45]} {...onPage(x, y)} />
          ))}
        </node>
        {CITIES.map(([x, y], place) => (
          <node name={`rank${place}`} {...onPage(x, y)}>
            <LegionOccupyItem />
            <node name="city" scale={0.92} y={6}>
              <Sprite />
            </node>
            <Pic name="flag" path="" size={[44, 76]} x={-44} y={20} />
            <Text name="lbName" outline={5} y={-32} />
            <Text name="lbOccupancy" size={19} outline={5} align="right" x={-6} y={-55} />
            <Text
              name="lbScore"
              size={19}
              color={INK.gold}
              outline={5}
              align="left"
              x={6}
              y={-55}
            />
          </node>
        ))}
        <node name="plates">
          {OFFICERS.map(([, post, end, , x, y]) => (
            <Plate name={end || '0'} size={[238, 32]} active={false} {...onPage(x, y)}>
              <Seal text={post} size={[24, 24]} x={-101} />
              <Text name={`lb_legion_name${end}`} size={19} width={196} shrink x={14} />
            </Plate>
          ))}
        </node>
        <Text text="#legion.info.score#" size={22} outline={4} align="left" {...onPage(400, 686)} />
        <Text
          name="lb_score"
          size={26}
          color={INK.gold}
          outline={4}
          align="left"
          {...onPage(496, 686)}
        />
        <Text name="lb_score_valid" outline={4} align="left" {...onPage(590, 687)} />
        {ORDERS.map(([name, caption, icon, colour, click], index) => (
          <RoundButton
            name={name}
            colour={colour}
            radius={25}
            icon={icon}
            caption={caption}
            click={click}
            {...onPage(56 + index * 80, 669)}
          >
            {index === 0 && <RedDot x={20} y={20} />}
          </RoundButton>
        ))}

        <Part part="ui/kit/panelPlain" size={[384, 628]} {...onPage(PANEL, 392)} />
        <Title name="lb_name" size={38} align="left" width={240} {...onPage(904, 122)} />
        <Part part="ui/kit/levelPlate" name="level" size={[76, 30]} {...onPage(1206, 122)}>
          <Text name="lb_lv" size={19} outline={3} />
        </Part>
        {FACTS.map(([name, caption], index) => (
          <>
            {index % 2 === 0 && <Stripe size={[WIDTH, 34]} {...onPage(PANEL, 174 + index * 35)} />}
            <Note text={caption} align="left" {...onPage(912, 174 + index * 35)} />
            <Text name={name} size={21} align="right" {...onPage(1236, 174 + index * 35)} />
          </>
        ))}
        {TEXTS.map(([name, heading, top, middle, height, ended]) => (
          <>
            <Heading text={heading} width={WIDTH} {...onPage(PANEL, top)} />
            <node name={`eb_${name}`} size={[WIDTH, height]} {...onPage(PANEL, middle)}>
              <EditBox
                kind="lines"
                maxLength={100}
                textColor={INK.cream}
                placeholderColor={INK.dim}
                placeholder="#legion.info.write#"
                ended={ended}
              />
            </node>
            <ScrollArea name={`lb_${name}`} size={[WIDTH, height]} {...onPage(PANEL, middle)}>
              <Rich name="lb" width={WIDTH - 20} lineHeight={30} align="left" x={10 - WIDTH / 2} />
            </ScrollArea>
          </>
        ))}
        <node name="quills">
          <RoundButton radius={18} icon="笔" click="onWriteDeclaration" {...onPage(1228, 294)} />
          <RoundButton radius={18} icon="笔" click="onWriteNotice" {...onPage(1228, 424)} />
        </node>
        <RoundButton
          name="btn_sign"
          radius={62}
          icon="鼓"
          caption="#legion.info.sign#"
          click="onSign"
          {...onPage(PANEL, 622)}
        />
      </node>
    </node>
  </TradePlace>
);
