import { UIManager } from '@/core/manager/UIManager';
import { warn } from '@/utils/warn';

/** Milliseconds after which the player is told that the service does not answer. */
const REPLY_TIMEOUT = 5000;

/** Waits for a web service behind the loading ring, and tells the player when it fails or takes long. */
export async function waitForWeb<Reply>(
  request: Promise<Reply> | null | undefined,
  isWanted = () => true,
): Promise<Reply | null | undefined> {
  const { instance: ui } = UIManager;
  const tellFailure = () => {
    ui.hideLoadingRing();
    if (isWanted()) {
      warn('notice.socket.error4');
    }
  };
  ui.showLoadingRing();
  const timeout = setTimeout(tellFailure, REPLY_TIMEOUT);
  try {
    const reply = await request;
    ui.hideLoadingRing();
    return reply;
  } catch (error) {
    tellFailure();
    throw error;
  } finally {
    clearTimeout(timeout);
  }
}
