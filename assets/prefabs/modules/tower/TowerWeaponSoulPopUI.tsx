/*
 * Screen of the weapon souls: beasts over the altar picture, a panel with a bonus row for each of
 * them, a lock, three currency counts and the buttons to inject and reset. HAUNTS drives the
 * beasts, the rows and the paths given to the component, so an index in that list is the soul type
 * throughout. The tip and the rules board are part of this tree and start inactive.
 */
import { CommonHead } from '@/core/common/CommonHead';
import { HelpBoard, HelpSection } from '@/core/common/HelpFrame';
import { BlockInput, Picture } from '@/engine';
import { SoulBeast } from '@/modules/tower/soul/SoulBeast';
import { SoulLock } from '@/modules/tower/soul/SoulLock';
import { SoulPicture } from '@/modules/tower/soul/SoulPicture';
import { SoulTip } from '@/modules/tower/soul/SoulTip';
import { ALTAR, BLADE, HAUNTS, onScreen } from '@/modules/tower/soul/soulPlaces';
import { SOUL_RULES } from '@/modules/tower/soul/soulRules';
import { TowerWeaponSoulPopView } from '@/modules/tower/soul/TowerWeaponSoulPopView';
import {
  CheckBox,
  Chip,
  GoldButton,
  GreenButton,
  Heading,
  INK,
  LowerEdge,
  Part,
  Plate,
  Pulse,
  Rich,
  RoundButton,
  Text,
  Title,
  Tooltip,
  Value,
  Wave,
} from '@/theme';

/** The middle of the board below the altar. */
const FOOT = -304;
/**
 * Distance between two rows of the bonus panel.
 */
const ROW = 56;

/**
 * Tinted, pulsing halo that starts inactive. Beast uses it at two widths, 216 for "halo" and 330
 * for "eff_exp".
 */
const Light = ({ name, width, colour }: { name: string; width: number; colour: number }) => (
  <node name={name} size={[width, width]} color={colour} active={false}>
    <Picture sizing="custom" path="ui/scenes/souls/halo" />
    <Pulse />
  </node>
);

/**
 * One beast with its lights, plate, label and level. The type is in the names, so type 2 gives
 * btn2 and rtl2, and SoulBeast is told the label's name through _name; the two must stay equal.
 * The lights come before the beast and so shine from behind it, while the eff_lv_up title comes
 * last and lies on top.
 */
const Beast = ({ type }: { type: number }) => {
  // There is no check here: a type outside HAUNTS fails on this line, so pass only indexes of that
  // list.
  const { name, colour } = HAUNTS[type];
  return (
    <node name={`btn${type}`} size={[206, 200]} {...onScreen(HAUNTS[type])}>
      <SoulBeast _name={`rtl${type}`} />
      <Light name="halo" width={216} colour={colour} />
      <Light name="eff_exp" width={330} colour={colour} />
      <node name="beast" size={[214, 200]} y={8}>
        <Picture sizing="custom" path={`ui/scenes/souls/beast/${name}`} />
        <Wave of="y" />
      </node>
      <Plate size={[132, 36]} y={-92} />
      <Rich name={`rtl${type}`} size={22} x={-22} y={-92} />
      <Value name="lv" size={24} x={36} y={-92} />
      <node name="eff_lv_up" active={false}>
        <Title text="#souls.risen#" size={46} />
      </node>
    </node>
  );
};

/**
 * One line of the bonus panel. Its parts have no node of their own and hang directly in the panel,
 * which is why each label carries the type, as in lvlLb0 and attrLb0.
 */
const Row = ({ type }: { type: number }) => {
  // Rows go down from y 86: type 1 is at 30 and type 4 at 86 - 4 * 56 = -138. The panel ends at
  // -186, so a sixth row, at -194, would fall outside.
  const y = 86 - type * ROW;
  return (
    <>
      <SoulPicture type={type} width={50} x={-124} y={y} />
      <Value name={`lvlLb${type}`} size={20} align="left" x={-94} y={y} />
      <Text name={`tipLb${type}`} size={20} align="left" x={-26} y={y} />
      <Text name={`attrLb${type}`} size={20} color={INK.gain} align="right" x={146} y={y} />
    </>
  );
};

/**
 * Currency icon on a chip, with its number. The number is a sibling of the chip, so it has to add
 * x itself to move along, and the extra 16 keeps it clear of the icon.
 */
const Count = ({ name, icon, x }: { name: string; icon: number; x: number }) => (
  <>
    <Chip size={[144, 38]} x={x}>
      <node size={[40, 40]} x={-56}>
        <Picture sizing="custom" path={`images/common/icon/res_${icon}`} />
      </node>
    </Chip>
    <Value name={name} size={20} width={92} shrink x={x + 16} />
  </>
);

/**
 * The paths in _beasts, such as rightNode/btn0, depend on the parent's name here and on the names
 * set in Beast. lockNode and unlockNode share one place and both start inactive, so neither button
 * shows until one is chosen. Subtracting 640 turns the screen x of the altar into one counted from
 * the middle. The rules button and the closing of the board both call onDesc, which therefore has
 * to serve both ways.
 */
export default (
  <node name="TowerWeaponSoulPopUI" size="full">
    <TowerWeaponSoulPopView _beasts={HAUNTS.map((_, type) => `rightNode/btn${type}`)} />
    <BlockInput />
    <node size={[1600, 900]}>
      <Picture sizing="custom" path="ui/scenes/souls/altar" />
    </node>
    <node name="rightNode">
      {HAUNTS.map((_, type) => (
        <Beast type={type} />
      ))}
      <node name="blade" size={[190, 190]} {...onScreen(BLADE)} />
      <node name="sky" />
      <node name="lock" x={586} y={236}>
        <SoulLock />
        <node name="lockNode" active={false}>
          <RoundButton icon="lock" colour="red" caption="#souls.shut#" click="onLock" />
          <Text name="timeLb" size={20} outline={4} y={-66} />
        </node>
        <node name="unlockNode" active={false}>
          <RoundButton icon="key" caption="#souls.open#" click="onUnlock" />
        </node>
      </node>
    </node>
    <Part part="ui/kit/panelPlain" name="leftUpNode" size={[328, 372]} x={-462} y={82}>
      <Heading text="#souls.bonus#" width={300} y={150} />
      {HAUNTS.map((_, type) => (
        <Row type={type} />
      ))}
    </Part>
    <LowerEdge />
    <node name="leftDownNode" x={-540} y={FOOT}>
      <Count name="soulLb" icon={12} x={0} />
      <Count name="goldLb" icon={2} x={156} />
      <Count name="silverLb" icon={1} x={312} />
    </node>
    <GoldButton
      name="injectBtn"
      text="#souls.injectAll#"
      size={[240, 74]}
      x={ALTAR.x - 640}
      y={FOOT}
      click="onInject"
    />
    <GreenButton
      name="resetBtn"
      text="#souls.resetNow#"
      size={[140, 58]}
      x={ALTAR.x - 436}
      y={FOOT}
      click="onReset"
    />
    <CheckBox name="check_eff" text="跳过升级动画" textWidth={130} x={474} y={FOOT} />
    <RoundButton
      name="descBtn"
      icon="help"
      caption="#souls.rules#"
      x={586}
      y={114}
      click="onDesc"
    />
    <Tooltip name="tipNode" size={[290, 148]} anchor={[0.5, 0]} active={false}>
      <SoulTip />
      <Title name="nameLb" size={28} y={118} />
      <Text name="curLb" size={20} y={84} />
      <Text name="nextLb1" size={20} color={INK.gain} y={56} />
      <Text name="nextLb2" size={20} color={INK.sand} y={28} />
    </Tooltip>
    <CommonHead title="#souls.title#" />
    <HelpBoard name="desNode" title="#40012#" onClose="onDesc" active={false}>
      <HelpSection texts={SOUL_RULES} />
    </HelpBoard>
  </node>
);
