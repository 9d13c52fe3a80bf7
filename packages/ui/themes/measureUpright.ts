import { heldSideways } from './heldSideways';

let isReplaced = false;

/**
 * Tells scripts where fingers and things are on the page as it is read, also while the page is turned. Carousels, sliders and menus,
 * most of them from libraries, would else follow a finger in the wrong direction and open in the wrong place.
 */
export function measureUpright() {
  // Begun first, so that whoever else hears of the new size already measures upright.
  window.addEventListener('resize', replaceMeasures);
  replaceMeasures();
}

/** Most phones are never held sideways, and keep what the browser brings. */
function replaceMeasures() {
  const turned = window.matchMedia(heldSideways);
  if (isReplaced || !turned.matches) return;
  isReplaced = true;
  const fromBottom = (y: number) => document.documentElement.clientHeight - y;

  function exchange(owner: object, across: string, down: string, toUpright = (y: number) => y) {
    const measures = Object.getOwnPropertyDescriptors(owner) as Record<string, PropertyDescriptor>;
    const read = (name: string, from: unknown): number => measures[name]?.get?.call(from);
    Object.defineProperties(owner, {
      [across]: {
        get() {
          return turned.matches ? toUpright(read(down, this)) : read(across, this);
        },
      },
      [down]: {
        get() {
          return read(turned.matches ? across : down, this);
        },
      },
    });
  }
  exchange(window, 'innerWidth', 'innerHeight');
  exchange(MouseEvent.prototype, 'clientX', 'clientY', fromBottom);
  exchange(Touch.prototype, 'clientX', 'clientY', fromBottom);

  const { getBoundingClientRect } = Element.prototype;
  Element.prototype.getBoundingClientRect = function () {
    const box = getBoundingClientRect.call(this);
    return turned.matches ? new DOMRect(fromBottom(box.bottom), box.left, box.height, box.width) : box;
  };
  const { elementFromPoint } = Document.prototype;
  Document.prototype.elementFromPoint = function (x, y) {
    return turned.matches ? elementFromPoint.call(this, y, fromBottom(x)) : elementFromPoint.call(this, x, y);
  };
}
