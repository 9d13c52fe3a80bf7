declare module '@metamask/jazzicon' {
  export default function createIcon(diameter: number, seed: number): HTMLElement;
}
