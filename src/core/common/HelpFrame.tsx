import type { PrefabContent, PrefabHandler } from '@/engine';
import { DialogFrame, Dim, GreenButton, Heading, ON_PAPER, Paper, ScrollArea, Text } from '@/theme';
import { HelpTextView } from './HelpTextView';

/** Width of a paragraph, and how high the paper gets before it scrolls. */
const WIDTH = 700;
const HEIGHT = 470;
const FOOTER = 70;

interface HelpBoardProps {
  title: string;
  /** Names of the parts, for screens that look for them. */
  name?: string;
  titleName?: string;
  list?: string;
  close?: string;
  onClose?: PrefabHandler;
  active?: boolean;
  /** A button below the paper. */
  button?: { name: string; text: string };
  children?: PrefabContent;
}

/** The one form of rules and help: paper as long as its text, with `HelpSection`s, pictures and whatever else it holds. */
export function HelpBoard({
  title,
  name = 'panel',
  titleName = 'title',
  list = 'scroll',
  close,
  onClose,
  active = true,
  button,
  children,
}: HelpBoardProps) {
  const lift = button ? FOOTER / 2 : 0;
  return (
    <DialogFrame
      name={name}
      active={active}
      size={[WIDTH + 100, HEIGHT + 116 + 2 * lift]}
      title={title}
      titleName={titleName}
      close={close}
      onClose={onClose}
      fits={list}
    >
      <Paper size={[WIDTH + 52, HEIGHT + 40]} y={lift - 12} />
      <ScrollArea name={list} size={[WIDTH + 12, HEIGHT]} y={lift - 12} spacing={14}>
        {children}
      </ScrollArea>
      {button && <GreenButton y={-HEIGHT / 2 - 30} {...button} />}
    </DialogFrame>
  );
}

interface HelpFrameProps extends Pick<HelpBoardProps, 'title' | 'button' | 'children'> {
  name: string;
}

/** The prefab of a window that holds nothing but such a board. */
export function HelpFrame({ name, ...board }: HelpFrameProps) {
  return (
    <node name={name} size="full">
      <HelpTextView />
      <Dim />
      <HelpBoard titleName="lb_title" list="svg_content" {...board} />
    </node>
  );
}

/** A heading with its paragraphs. */
export function HelpSection({ title, texts }: { title?: string; texts: readonly string[] }) {
  return (
    <>
      {title !== undefined && <Heading text={title} width={WIDTH} />}
      {texts.map((text) => (
        <HelpText text={text} />
      ))}
    </>
  );
}

interface HelpTextProps {
  name?: string;
  text?: string;
  active?: boolean;
  color?: number;
}

/** A paragraph on the paper. */
export const HelpText = (props: HelpTextProps) => (
  <Text
    size={21}
    {...ON_PAPER}
    width={WIDTH - 32}
    lineHeight={31}
    align="left"
    x={16 - WIDTH / 2}
    {...props}
  />
);
