import type { Page } from '@playwright/test';

type Answers = Record<string, unknown>;

interface PhoneCall {
  /** "App.exitApp" */
  method: string;
  options?: unknown;
}

interface PhoneWindow {
  phone: { answers: Answers; calls: PhoneCall[]; emit: (event: string, data: unknown) => number };
}

/**
 * Default answers of the native plug-ins. An answer `{ rejects: "message" }` makes the call fail, and "later" keeps it waiting for
 * another answer.
 */
const defaultAnswers: Answers = {
  'App.getInfo': { name: 'Demo', id: 'demo', build: '1', version: '1.4.4' },
  'App.exitApp': null,
  'App.removeAllListeners': null,
  'AppLauncher.openUrl': { completed: true },
  'Badge.clear': null,
  'FirebaseAuthentication.signOut': null,
  'Geolocation.checkPermissions': { location: 'granted' },
  'Geolocation.clearWatch': null,
  'LocalNotifications.checkPermissions': { display: 'granted' },
  'PushNotifications.checkPermissions': { receive: 'granted' },
  'PushNotifications.requestPermissions': { receive: 'granted' },
  'PushNotifications.register': null,
  'PushNotifications.removeAllDeliveredNotifications': null,
  'PushNotifications.unregister': null,
  'SecureStorage.internalGetItem': { data: null },
  'SecureStorage.internalRemoveItem': { success: true },
  'SecureStorage.internalSetItem': null,
  'StatusBar.setStyle': null,
  'FirebaseDynamicLinks.removeAllListeners': null,
};

/**
 * Simulates the native shell: Capacitor plug-ins that need a phone are answered here, the others work as in a browser. Call it
 * before the page is opened.
 */
export async function simulatePhone(page: Page, platform: 'ios' | 'android', answers: Answers = {}) {
  await page.addInitScript(install, {
    platform,
    answers: { 'Device.getInfo': { platform, operatingSystem: platform }, ...defaultAnswers, ...answers },
  });
  const runInPage = <Result>(callback: (phone: PhoneWindow['phone'], argument: never) => Result, argument?: unknown) =>
    page.evaluate(`(${callback.toString()})(window.phone, ${JSON.stringify(argument) ?? 'undefined'})`) as Promise<Result>;

  return {
    /** The options of each call to a method of a plug-in. */
    calls: async (method: string) =>
      (await runInPage(({ calls }) => calls)).filter((call) => call.method === method).map(({ options }) => options),
    answer: (method: string, value: unknown) =>
      runInPage(({ answers }, [name, answer]: [string, unknown]) => void (answers[name] = answer), [method, value]),
    /** Emits an event such as "App.backButton"; returns the number of its listeners. Without any, the next listener gets it. */
    emit: (event: string, data: unknown = {}) =>
      runInPage(({ emit }, [name, content]: [string, unknown]) => emit(name, content), [event, data]),
  };
}

/** Runs in the page, before its own scripts. */
function install({ platform, answers }: { platform: string; answers: Answers }) {
  const listeners = new Map<string, { event: string; callback: (data: unknown) => void; endsAt: number }>();
  /** Events without a listener, kept for the next one. */
  const missed = new Map<string, unknown[]>();
  const calls: PhoneCall[] = [];
  const page = window as unknown as PhoneWindow & Record<string, unknown>;
  page.phone = {
    answers,
    calls,
    emit(event, data) {
      const matching = [...listeners.values()].filter((listener) => listener.event === event && Date.now() < listener.endsAt);
      matching.forEach((listener) => {
        listener.endsAt = Infinity;
        listener.callback(data);
      });
      if (!matching.length) missed.set(event, [...(missed.get(event) ?? []), data]);
      return matching.length;
    },
  };

  // Preferences outlive a reload, as on a phone.
  const storageKey = (key: string) => `phone.${key}`;
  const preferences: Record<string, (options: { key: string; value: string }) => unknown> = {
    get: ({ key }) => ({ value: localStorage.getItem(storageKey(key)) }),
    set: ({ key, value }) => localStorage.setItem(storageKey(key), value),
    remove: ({ key }) => localStorage.removeItem(storageKey(key)),
    clear: () =>
      Object.keys(localStorage)
        .filter((key) => key.startsWith('phone.'))
        .forEach((key) => localStorage.removeItem(key)),
  };

  // The app store. Purchases are reported to the local platform by the store, not by the application.
  let customer = '';
  const logIn = ({ appUserID = '' }) => void (customer = appUserID);
  const store: Record<string, (options: never) => unknown> = {
    configure: logIn,
    logIn,
    isConfigured: () => ({ isConfigured: customer !== '' }),
    getProducts: ({ productIdentifiers }: { productIdentifiers: string[] }) => ({
      products: productIdentifiers.map((identifier) => ({ identifier })),
    }),
    async purchaseStoreProduct({ product }: { product: { identifier: string } }) {
      const isCancelled = product.identifier.endsWith('cancelled');
      if (isCancelled) throw Object.assign(new Error('Purchase was cancelled.'), { code: '1' });
      const body = JSON.stringify({ userId: customer, productId: product.identifier });
      const response = await fetch('/store-service/', { method: 'POST', body });
      if (!response.ok) throw Object.assign(new Error(await response.text()), { code: '2' });
      // The purchase was made, but the purchase service fails all the same.
      const failure = answers['Purchases.purchaseStoreProduct'];
      if (failure) throw Object.assign(new Error('Error performing request.'), failure);
      return { productIdentifier: product.identifier };
    },
  };

  const methods = new Map([
    ['Preferences', Object.keys(preferences)],
    ['Purchases', Object.keys(store)],
  ]);
  for (const name of Object.keys(answers)) {
    const [plugin, method] = name.split('.');
    methods.set(plugin, [...(methods.get(plugin) ?? []), method]);
  }

  page.CapacitorCustomPlatform = { name: platform };
  page.Capacitor = {
    PluginHeaders: [...methods].map(([name, names]) => ({
      name,
      methods: [
        ...names.map((method) => ({ name: method, rtype: 'promise' })),
        { name: 'addListener', rtype: 'callback' },
        { name: 'removeListener', rtype: 'promise' },
        { name: 'watchPosition', rtype: 'callback' },
      ],
    })),
    async nativePromise(plugin: string, method: string, options: never) {
      if (plugin === 'Preferences') return preferences[method](options);
      if (method === 'removeListener') return void listeners.delete((options as { callbackId: string }).callbackId);
      calls.push({ method: `${plugin}.${method}`, options });
      if (plugin === 'Purchases') return store[method](options);
      while (answers[`${plugin}.${method}`] === 'later') await new Promise((next) => setTimeout(next, 50));
      const answer = answers[`${plugin}.${method}`] as { rejects?: string } | null | undefined;
      if (answer?.rejects) throw new Error(answer.rejects);
      return answer;
    },
    nativeCallback(plugin: string, method: string, options: Record<string, never>, callback: (data: unknown) => void) {
      const event = `${plugin}.${method === 'addListener' ? options.eventName : method}`;
      const id = `${event}.${listeners.size}.${Math.random()}`;
      // Watching the position ends if the first one doesn't arrive before the timeout.
      const timeout = options.timeout ?? (platform === 'ios' ? 5000 : 10_000);
      listeners.set(id, { event, callback, endsAt: method === 'watchPosition' ? Date.now() + timeout : Infinity });
      const late = missed.get(event) ?? [];
      missed.delete(event);
      late.forEach((data) => setTimeout(() => callback(data)));
      return id;
    },
  };
}
