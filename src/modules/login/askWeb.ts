import type { LOGIN_TYPE } from '@/core/enum/TypeEnum';
import type { Component } from '@/engine';
import type { ChannelLoginRet } from '@/login/channels/ChannelTypes';
import { Login } from '@/login/Login';
import { waitForWeb } from '@/login/waitForWeb';
import { getText } from '@/utils/getText';
import { warn } from '@/utils/warn';

/**
 * Waits for a web service, behind the loading ring at first. Gives null when there is no answer for the screen any
 * more: the service cannot be reached, the edition has none, or the player has gone on. He is told which.
 */
export async function askWeb<Reply>(
  screen: Component,
  request: Promise<Reply> | null | undefined,
): Promise<Reply | null> {
  try {
    const reply = (await waitForWeb(request, () => screen.isValid)) ?? null;
    if (reply === null && screen.isValid) {
      warn('login.way.closed');
    }
    return screen.isValid ? reply : null;
  } catch {
    return null;
  }
}

/** Waits for a login at the channel and hands it to the login flow. */
export async function logIn(
  screen: Component,
  request: Promise<ChannelLoginRet | null> | null,
  type: LOGIN_TYPE,
): Promise<void> {
  const result = await askWeb(screen, request);
  if (result) {
    Login.instance.loginResult(withReason(result), type);
  }
}

/** A refusal always says something to the player. */
export function withReason(result: ChannelLoginRet): ChannelLoginRet & { msg: string } {
  return { ...result, msg: result.msg || getText('notice.socket.error4') };
}
