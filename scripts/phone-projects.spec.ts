/*
 * Compares the text of the Android and iOS projects with what the installed Capacitor plugins
 * require; nothing is built. The plugins are picked from the app's dependencies, and each gets a
 * test of its own that pulls names out of its README and looks for them in the project files. The
 * manifest, the property lists and the string catalog are read once while the file loads. Paths
 * are relative to the working directory, so the tests have to run from the root of the repository.
 * The later tests check the app's own settings, whatever plugins it has.
 */
import { existsSync, readFileSync } from 'node:fs';
import packageJson from '../package.json';

const read = (path: string) => readFileSync(path, 'utf8');

const manifest = read('android/app/src/main/AndroidManifest.xml');
const info = read('ios/App/App/Info.plist');
const privacy = read('ios/App/App/PrivacyInfo.xcprivacy');
const usageTexts = JSON.parse(read('ios/App/App/InfoPlist.xcstrings')) as {
  strings: Record<string, { localizations: Record<string, { stringUnit: { value: string } }> }>;
};

/** What a document names that the app doesn't use: it saves no photo to the phone's gallery. */
const UNUSED = /EXTERNAL_STORAGE|USE_EXACT_ALARM/;

/**
 * A package counts as a plugin if its package.json has a "capacitor" key. A dependency that isn't
 * installed makes the read throw before any test is defined.
 */
const plugins = Object.keys(packageJson.dependencies).filter((name) => {
  const path = `node_modules/${name}/package.json`;
  return 'capacitor' in (JSON.parse(read(path)) as object);
});

/** What the documents of a plugin ask for, and what its own part of the manifest doesn't bring along. */
function asked(plugin: string, pattern: RegExp): string[] {
  // A README without that heading is searched whole, since split then returns the full text as its
  // first part.
  const [installation] = read(`node_modules/${plugin}/README.md`).split('\n## API');
  const brought = read(`node_modules/${plugin}/android/src/main/AndroidManifest.xml`);
  const all = new Set([...installation.matchAll(pattern)].map(([, name]) => name));
  return [...all].filter((name) => !brought.includes(name) && !UNUSED.test(name));
}

it.each(plugins)('have what %s asks for', (plugin) => {
  // The number after the colon is the plugin's own default in its Gradle conditional. If the
  // pattern finds nothing, destructuring null throws, so a changed build file fails the test
  // instead of passing unchecked.
  const [, version] = /minSdkVersion .* : (\d+)/.exec(
    read(`node_modules/${plugin}/android/build.gradle`),
  )!;
  const [, minimum] = /minSdkVersion = (\d+)/.exec(read('android/variables.gradle'))!;
  expect(Number(minimum)).toBeGreaterThanOrEqual(Number(version));
  for (const name of asked(plugin, /<uses-permission android:name="([\w.]+)"/g)) {
    expect(manifest).toContain(`<uses-permission android:name="${name}" />`);
  }
  for (const name of asked(plugin, /<(?:service|meta-data) android:name="([\w.:]+)"/g)) {
    expect(manifest).toContain(`android:name="${name}"`);
  }
  for (const name of asked(plugin, /<uses-feature android:name="([\w.]+)"/g)) {
    // Else a tablet without it couldn't install the app.
    const feature = `<uses-feature android:name="${name}" android:required="false" />`;
    // The tag may be spread over several lines in the manifest, so each run of whitespace becomes
    // one blank before the comparison.
    expect(manifest.replace(/\s+/g, ' ')).toContain(feature);
  }
  for (const name of asked(plugin, /\b(NS\w+UsageDescription)\b/g)) expectUsageText(name);
  // What is read, and the code of the reason.
  for (const name of asked(plugin, /\b(NSPrivacyAccessedAPICategory\w+|[\dA-F]{4}\.1)\b/g)) {
    expect(privacy).toContain(`<string>${name}</string>`);
  }
  const settings = read('android/capacitor.settings.gradle');
  // The settings tie a project name to the plugin's folder. That name is looked up here because
  // the app's build file refers to the project by it, not by the package name.
  const [, project] = new RegExp(`project\\('(.+)'\\).*/${plugin}/android'`).exec(settings)!;
  expect(read('android/app/capacitor.build.gradle')).toContain(`project('${project}')`);
  const swift = read('ios/App/CapApp-SPM/Package.swift');
  const [, product] = new RegExp(`name: "(\\w+)", path: ".*/${plugin}"`).exec(swift)!;
  expect(swift).toContain(`.product(name: "${product}"`);
});

it('include each Android project whose folder they name', () => {
  const named = (pattern: RegExp) =>
    [...read('android/capacitor.settings.gradle').matchAll(pattern)].map(([, name]) => name);
  // Both lists are compared in order, so the includes and the folders have to follow the same
  // sequence.
  expect(named(/^include '(.+)'/gm)).toEqual(named(/^project\('(.+?)'\)/gm));
});

function expectUsageText(name: string): void {
  // A key that Info.plist lacks leaves the text undefined. If the catalog lacks it too, the first
  // expectation passes with undefined on both sides, and the list of languages, then empty, fails
  // the test.
  const [, text] = new RegExp(`<key>${name}</key>\\s*<string>(.+)</string>`).exec(info) ?? [];
  const { localizations = {} } = usageTexts.strings[name] ?? {};
  expect(localizations['en']?.stringUnit.value, name).toBe(text);
  expect(Object.keys(localizations)).toEqual(['en', 'gu', 'hi', 'mr', 'ta', 'zh-Hans']);
}

it("reach a server on plain http in the company's own network", () => {
  expect(manifest).toContain('<uses-permission android:name="android.permission.INTERNET" />');
  expect(manifest).toContain('android:usesCleartextTraffic="true"');
  expect(read('capacitor.config.ts')).toContain('allowMixedContent: true');
  expect(info).toMatch(/<key>NSAllowsLocalNetworking<\/key>\s*<true\/>/);
  expectUsageText('NSLocalNetworkUsageDescription');
});

it('keep the protected store, whose key stays on the phone, out of its backups', () => {
  expect(manifest).toContain('android:allowBackup="false"');
  expect(manifest).toContain('android:dataExtractionRules="@xml/no_backup"');
  expect(existsSync('android/app/src/main/res/xml/no_backup.xml')).toBe(true);
});

it('hold each file that the Xcode project names', () => {
  const project = read('ios/App/App.xcodeproj/project.pbxproj');
  for (const name of ['PrivacyInfo.xcprivacy', 'InfoPlist.xcstrings']) {
    // The trailing comma matches the entry in a build phase's list of files. The definition of the
    // same build file carries the same comment but goes on with an equals sign.
    expect(project).toContain(`/* ${name} in Resources */,`);
    expect(existsSync(`ios/App/App/${name}`)).toBe(true);
  }
});
