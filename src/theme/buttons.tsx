import { Button, Picture, type PrefabContent } from '@/engine';
import type { PrefabHandler } from '@/engine/prefabHandler';
import { ButtonText } from './ButtonText';
import { CaptionTouch } from './CaptionTouch';
import { CloseTap } from './CloseTap';
import { KitButton } from './KitButton';
import { KitSprite } from './KitSprite';
import type { ButtonColour, ButtonHeight, KitPath, RoundColour } from './kit';
import type { Place, Size } from './place';
import { Text, Title } from './text';

export interface ButtonProps extends Place {
  text?: string;
  /** The name of the text's node. */
  label?: string;
  /** Stands in a list row: less high. */
  small?: boolean;
  size?: Size;
  /** The method that a tap runs. */
  click?: PrefabHandler;
  interactable?: boolean;
  children?: PrefabContent;
}

const USUAL_SIZE: Size = [160, 58];
const SMALL_SIZE: Size = [110, 46];

function heightClass(height: number): ButtonHeight {
  if (height < 52) {
    return 'row';
  }
  return height < 70 ? 'main' : 'start';
}

function ColouredButton({
  colour,
  text = '',
  label = 'label',
  small,
  size = small ? SMALL_SIZE : USUAL_SIZE,
  click = '',
  interactable = true,
  children,
  ...place
}: ButtonProps & { colour: ButtonColour }) {
  const height = heightClass(size[1]);
  return (
    <node size={size} {...place}>
      <KitSprite part={`ui/kit/buttons/${colour}/${height}/normal`} />
      <node name={label} y={1}>
        <ButtonText
          face={colour}
          fontSize={Math.round(size[1] * 0.46)}
          maxWidth={size[0] - size[1] * 0.5}
          shrink
          text={text}
        />
      </node>
      {children}
      <KitButton dress={[colour, height]} click={click} interactable={interactable} />
    </node>
  );
}

/** The main thing to do: confirm, claim. One in a group. */
export function GoldButton(props: ButtonProps) {
  return <ColouredButton colour="gold" {...props} />;
}

/** Fights, spends or leads away. */
export function RedButton(props: ButtonProps) {
  return <ColouredButton colour="red" {...props} />;
}

/** Cancels, or does something harmless beside the main thing. */
export function GreenButton(props: ButtonProps) {
  return <ColouredButton colour="green" {...props} />;
}

interface PictureButtonProps extends Place {
  click?: PrefabHandler;
  children?: PrefabContent;
}

function PartButton({
  part,
  click = '',
  children,
  ...place
}: PictureButtonProps & { part: KitPath; size?: Size }) {
  return (
    <node {...place}>
      <KitSprite part={part} />
      {children}
      <Button click={click} />
    </node>
  );
}

/** The one way out of a dialog or a window; a tap beside a dialog does the same. */
export function CloseButton({
  name = 'btn_close',
  click = '',
  children,
  ...place
}: PictureButtonProps) {
  return (
    <node name={name} {...place}>
      <KitSprite part="ui/kit/closeButton" />
      {children}
      <CloseTap click={click} />
    </node>
  );
}

interface RoundButtonProps extends PictureButtonProps {
  colour?: RoundColour;
  radius?: number;
  /** The sign on the disc, by a word such as "chat" or "排行", or the path of another picture. */
  icon?: string;
  /** Stands below the disc. */
  caption?: string;
  /** The name of the caption's node. */
  label?: string;
}

const GREAT_RADIUS = 45;

/** A disc with a golden sign; activities, the world's and the battle's controls. A great one holds its caption. */
export function RoundButton({
  colour = 'dark',
  radius = 32,
  icon,
  caption,
  label = 'label',
  children,
  ...rest
}: RoundButtonProps) {
  const isGreat = radius > GREAT_RADIUS;
  const iconSize = (isGreat ? 0.95 : 1.22) * radius;
  return (
    <PartButton
      part={isGreat ? 'ui/kit/roundLarge' : `ui/kit/rounds/${colour}`}
      size={[2 * radius, 2 * radius]}
      {...rest}
    >
      {icon !== undefined && (
        <node name="icon" size={[iconSize, iconSize]} y={isGreat ? 0.26 * radius : 0}>
          <Picture sizing="custom" path={icon.includes('/') ? icon : `ui/sign/${icon}`} />
        </node>
      )}
      {children}
      {caption !== undefined &&
        (isGreat ? (
          <Title name={label} text={caption} size={30} y={-0.5 * radius} />
        ) : (
          <Text name={label} text={caption} size={18} outline={4} y={-radius - 8} />
        ))}
      {caption !== undefined && !isGreat && <CaptionTouch label={label} />}
    </PartButton>
  );
}

/** Turns a page; points to the right, `left` turns it round. */
export function ArrowButton({ left, ...rest }: PictureButtonProps & { left?: boolean }) {
  return <PartButton part="ui/kit/arrow" scale={left ? [-1, 1] : 1} {...rest} />;
}
