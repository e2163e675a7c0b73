export type ShellPort = {
  /** Tells the member that the login has ended; the dialog stays until it is answered. */
  showLogoutForTokenDialog(): void;
};

/** What requests need of the app's dialogs, which live above them. */
export let shellPort: ShellPort;

export function fillShellPort(port: ShellPort) {
  shellPort = port;
}
