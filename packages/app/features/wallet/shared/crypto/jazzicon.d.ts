declare module '@metamask/jazzicon' {
  export default function draw(diameter: number, seed: number): HTMLElement;
}
