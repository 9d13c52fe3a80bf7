import { heldSideways } from './heldSideways';

const getter = (owner: object, name: string) => Object.getOwnPropertyDescriptor(owner, name)?.get ?? (() => 0);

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

  function replace(owner: object, name: string, getUpright: () => number) {
    const get = getter(owner, name);
    Object.defineProperty(owner, name, {
      configurable: true,
      get() {
        return (turned.matches ? getUpright : get).call(this);
      },
    });
  }
  const [width, height] = [getter(window, 'innerWidth'), getter(window, 'innerHeight')];
  replace(window, 'innerWidth', height);
  replace(window, 'innerHeight', width);
  for (const { prototype } of [MouseEvent, Touch]) {
    const [x, y] = [getter(prototype, 'clientX'), getter(prototype, 'clientY')];
    replace(prototype, 'clientX', function (this: unknown) {
      return fromBottom(y.call(this));
    });
    replace(prototype, 'clientY', x);
  }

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
