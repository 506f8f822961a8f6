import { Align, Picture, type PrefabContent } from '@/engine';
import type { PrefabHandler } from '@/engine/prefabHandler';
import { Appear } from './Appear';
import { CloseButton } from './buttons';
import { FitAround } from './FitAround';
import { FitContents } from './FitContents';
import { KitSprite } from './KitSprite';
import { NewsPlace } from './NewsPlace';
import { Part } from './Part';
import { BELOW_NOTCH, type Place, type Size } from './place';
import { TapBeside } from './TapBeside';
import { TopmostDim } from './TopmostDim';
import { INK, ON_PAPER, QUALITY_LIGHT, Text, Title } from './text';

export interface FrameProps extends Place {
  size?: Size | 'full';
  children?: PrefabContent;
}

interface TitledProps {
  title?: string;
  /** The name of the title's text. */
  titleName?: string;
  /** The name of the close button; null leaves it out. */
  close?: string | null;
  /** The method that a tap on the close button runs. */
  onClose?: PrefabHandler;
}

/** Lower boards have no room for ornaments in their corners. */
const LOWEST_FRETTED = 230;

/** A lacquered board with a gold rim. */
export function Panel({ size = [620, 400], ...rest }: FrameProps) {
  const isLow = size !== 'full' && size[1] < LOWEST_FRETTED;
  return <Part part={isLow ? 'ui/kit/panelPlain' : 'ui/kit/panelFretted'} size={size} {...rest} />;
}

/** A board that explains one thing, with the light of its quality over the upper part. */
export function TipPanel({
  size = [350, 436],
  quality = 0,
  children,
  ...place
}: Omit<FrameProps, 'size'> & { size?: Size; quality?: number }) {
  return (
    <Part part="ui/kit/panelPlain" size={size} {...place}>
      <Appear />
      <Part
        part="ui/kit/tipGlow"
        name="glow"
        size={[size[0], 118]}
        y={size[1] / 2 - 59}
        color={QUALITY_LIGHT[quality]}
      />
      {children}
    </Part>
  );
}

interface DialogFrameProps extends Omit<FrameProps, 'size'>, TitledProps {
  size?: Size;
  /** The name of the list that it is as high as; its size is then that for a full one. */
  fits?: string;
}

/** Dialogs from this height on reach up to where news slides by, which then passes below them. */
const REACHES_NEWS = 470;
/** Lowest middle of that place on the screen. */
const LOWEST_NEWS = -342;

/** A dialog's board: its title on a plaque over the upper edge, a close button on the corner. */
export function DialogFrame({
  size = [620, 400],
  title = '',
  titleName = 'title',
  close = 'btn_close',
  onClose,
  fits,
  children,
  ...place
}: DialogFrameProps) {
  const [right, top] = [size[0] / 2, size[1] / 2];
  return (
    <Part part="ui/kit/panel" size={size} {...place}>
      <Appear />
      <TitlePlaque name={titleName} text={title} y={top - 2} />
      {close !== null && <CloseButton name={close} x={right - 10} y={top - 10} click={onClose} />}
      {size[1] >= REACHES_NEWS && (
        <node
          name="passing"
          size={[size[0] - 100, 36]}
          y={Math.max(-top - 22, LOWEST_NEWS - (place.y ?? 0))}
        >
          <node size="full">
            <NewsPlace />
          </node>
        </node>
      )}
      {children}
      {fits !== undefined && <FitContents list={fits} />}
    </Part>
  );
}

/** A title in brush letters on a cinnabar plaque, which is as long as the title needs. */
export function TitlePlaque({
  name = 'title',
  text = '',
  x = 0,
  y = 0,
}: Place & { text?: string }) {
  return (
    <>
      <node name={`${name}_plaque`} size={[264, 56]} x={x} y={y}>
        <KitSprite part="ui/kit/titlePlaque" />
        <FitAround around={name} room={118} minWidth={220} />
      </node>
      <Title name={name} text={text} x={x} y={y + 1} />
    </>
  );
}

/** The frame of a full-screen window, below its head bar and tabs. Contents keep 16 from its edge. */
export function WindowFrame({ size = [1256, 600], y = -50, children, ...place }: FrameProps) {
  return (
    <Part part="ui/kit/windowFrame" size={size} y={y} {...place}>
      <Appear way="rise" />
      {children}
    </Part>
  );
}

/** Begins a panel that never shares its window: the frame takes the room of the tabs, 50 more at the top. */
export const LoneFrame = () => <Part part="ui/kit/windowFrame" size={[1256, 650]} y={25} />;

/** The hills at night behind a full-screen window. */
export function WindowGround({ name = 'ground', ...rest }: Place) {
  return (
    <Part part="ui/kit/nightHills" name={name} size={[1600, 900]} {...rest}>
      <Align top={0} />
    </Part>
  );
}

/** The bar along the upper edge of the screen, with the window's title on a flag and its close button. */
export function HeadBar({
  title = '',
  titleName = 'title',
  close = 'close_btn',
  onClose,
  children,
  ...place
}: Omit<FrameProps, 'size'> & TitledProps) {
  return (
    <node size={[1280, 61]} {...place}>
      <Align left={0} right={0} top={0} />
      <KitSprite part="ui/kit/headBar" />
      <Part part="ui/kit/headFlag" name="flag" size={[214 + BELOW_NOTCH, 57]}>
        <Align left={-BELOW_NOTCH} top={0} />
        <Title name={titleName} text={title} size={42} width={160} x={BELOW_NOTCH / 2 - 18} />
      </Part>
      {close !== null && (
        <CloseButton name={close} click={onClose}>
          <Align right={12} top={7} />
        </CloseButton>
      )}
      <node name="news" size={[290, 36]} y={2}>
        <Align left={226} />
        <NewsPlace />
      </node>
      {children}
    </node>
  );
}

/** A gold frame with a picture in it; children stand on the picture. */
export function PictureFrame({
  size = [300, 400],
  picture = '',
  pictureName = 'picture',
  children,
  ...place
}: Omit<FrameProps, 'size'> & { size?: Size; picture?: string; pictureName?: string }) {
  return (
    <node size={size} {...place}>
      <node name={pictureName} size={[size[0] - 16, size[1] - 16]}>
        <Picture sizing="custom" path={picture} />
      </node>
      <Part part="ui/kit/pictureFrame" name="frame" size={size} />
      {children}
    </node>
  );
}

/** Sunk into a panel; holds what belongs together. */
export function Well(props: FrameProps) {
  return <Part part="ui/kit/well" {...props} />;
}

/** Paper for letters and scrolls. Dark ink belongs on it, and no quality colours. */
export function Paper(props: FrameProps) {
  return <Part part="ui/kit/paper" {...props} />;
}

/** Darkens the screen behind a dialog, and keeps fingers from it. */
export function Dim({ name = 'mask', children, ...rest }: Place & { children?: PrefabContent }) {
  return (
    <Part part="ui/kit/dim" name={name} size="full" {...rest}>
      <TopmostDim />
      <TapBeside />
      {children}
    </Part>
  );
}

interface BandProps extends Omit<FrameProps, 'size'> {
  text?: string;
  /** The name of the text's node. */
  label?: string;
  width?: number;
}

/** The title of a section, on a band that fades to the right. */
export function Heading({
  text = '',
  label = 'label',
  width = 396,
  children,
  ...place
}: BandProps) {
  return (
    <Part part="ui/kit/heading" size={[width, 32]} {...place}>
      <Text
        name={label}
        text={text}
        size={22}
        color={INK.heading}
        align="left"
        outline={2}
        outlineColor={0x2d0806}
        x={16 - width / 2}
      />
      {children}
    </Part>
  );
}

/** A row of a list. The player's own is green, the selected one cinnabar. */
export function ListRow({
  kind = 'plain',
  size = [560, 76],
  ...rest
}: FrameProps & { kind?: 'plain' | 'own' | 'selected' }) {
  const part = ROW_PARTS[kind];
  return <Part part={part} size={size} {...rest} />;
}

const ROW_PARTS = {
  plain: 'ui/kit/listRow',
  own: 'ui/kit/listRowOwn',
  selected: 'ui/kit/listRowSelected',
} as const;

/** Sets off every second line of a table. */
export function Stripe(props: FrameProps) {
  return <Part part="ui/kit/stripe" {...props} />;
}

/** A thin line between sections. */
export function Divider({ width = 300, ...place }: Place & { width?: number }) {
  return <Part part="ui/kit/divider" size={[width, 1.5]} {...place} />;
}

/** A small lacquered plate that lies on a picture. */
export function Plate(props: FrameProps) {
  return <Part part="ui/kit/plate" {...props} />;
}

/**
 * The name of a place on a picture, with its level in a diamond: the nodes "name" and "plate/diamond/level". `width` is
 * the room for a name that players give.
 */
export function NamePlate({
  text = '',
  level,
  width = 0,
  ...place
}: Place & { text?: string; level?: string; width?: number }) {
  return (
    <node {...place}>
      <Plate name="plate" size={[80, 30]}>
        <FitAround around="name" room={level === undefined ? 26 : 54} />
        {level !== undefined && (
          <Part part="ui/kit/levelDiamond" name="diamond" size={[50, 50]}>
            <Align left={-27} />
            <Text name="level" text={level} size={19} width={40} shrink outline={3} />
          </Part>
        )}
      </Plate>
      <Text
        name="name"
        text={text}
        size={19}
        width={width}
        shrink={width > 0}
        x={level === undefined ? 0 : 6}
      />
    </node>
  );
}

/** Explains what is under the finger. */
export function Tooltip({ size = [240, 90], ...rest }: FrameProps) {
  return <Part part="ui/kit/tooltip" size={size} {...rest} />;
}

/** Short news across the screen. */
export function ToastBand({
  text = '',
  label = 'label',
  width = 700,
  children,
  ...place
}: BandProps) {
  return (
    <Part part="ui/kit/toastBand" size={[width, 48]} {...place}>
      <Text name={label} text={text} size={24} />
      {children}
    </Part>
  );
}

/** The band behind the number that matters most on a screen. */
export function ValueBand({ width = 420, children, ...place }: Omit<BandProps, 'text' | 'label'>) {
  return (
    <Part part="ui/kit/valueBand" size={[width, 44]} {...place}>
      {children}
    </Part>
  );
}

/** Speech bubble of a figure. */
export function SpeechBubble({
  size = [240, 100],
  text = '',
  label = 'label',
  ...place
}: Omit<BandProps, 'width'> & { size?: Size }) {
  return (
    <Part part="ui/kit/speechBubble" size={size} {...place}>
      <Text name={label} text={text} {...ON_PAPER} width={size[0] - 36} lineHeight={26} y={7} />
    </Part>
  );
}
