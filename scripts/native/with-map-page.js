// Expo runs this when it generates the native projects. It adds the page of the app's map view to both.
const { mkdirSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');

const FILE = 'index.html';

async function writePage(folder) {
  const { buildMapPage } = await import('../map-page.mjs');
  mkdirSync(folder, { recursive: true });
  writeFileSync(join(folder, FILE), await buildMapPage());
}

const withAndroidPage = (config) =>
  withDangerousMod(config, [
    'android',
    async (project) => {
      await writePage(join(project.modRequest.platformProjectRoot, 'app', 'src', 'main', 'assets', 'dist'));
      return project;
    },
  ]);

const withIosPage = (config) =>
  withXcodeProject(config, async (project) => {
    const { projectName, platformProjectRoot } = project.modRequest;
    await writePage(join(platformProjectRoot, projectName));
    project.modResults = IOSConfig.XcodeUtils.addResourceFileToGroup({
      filepath: `${projectName}/${FILE}`,
      groupName: projectName,
      project: project.modResults,
      isBuildFile: true,
    });
    return project;
  });

module.exports = (config) => withIosPage(withAndroidPage(config));
