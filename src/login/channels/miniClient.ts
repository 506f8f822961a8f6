/** The handlers through which an app hears the page that it shows. */
interface PageHost {
  messageHandlers?: Readonly<Record<string, { postMessage(message: string): void }>>;
}

declare global {
  interface Window {
    readonly webkit?: PageHost;
  }
}

/** Tells something to the small client app around the page. Nobody else can hear it. */
export function tellMiniClient(handler: string, message = ''): void {
  window.webkit?.messageHandlers?.[handler]?.postMessage(message);
}
