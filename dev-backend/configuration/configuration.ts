import { type Context, Hono } from 'hono';
import { etag } from 'hono/etag';
import type { BackendState } from '../state';
import { type Documents, documents } from './documents';
import { type Flags, flags, type Project, projectFile, projects } from './flags';

const merge = <V>(target: Record<string, V>, changes: Record<string, V | null>) => {
  for (const [name, value] of Object.entries(changes)) {
    if (value === null) delete target[name];
    else target[name] = value;
  }
};

export function createConfiguration() {
  const changedFlags: Flags = {};
  const changedDocuments: Documents = {};
  return {
    changedFlags,
    changedDocuments,
    changeFlags: (changes: Record<string, boolean | number | string | null>) => merge(changedFlags, changes),
    changeDocuments: (changes: Record<string, unknown>) => merge(changedDocuments, changes),
  };
}

/** The flag service's projects, by the last part of their access keys. */
const projectOf: Record<string, Project> = {
  MOBILE: 'MOBILE',
  BENEFITS: 'BENEFITS',
  AF: 'AUTH_FORWARDER',
  PERSONALISE: 'PERSONALISE',
};

/** Serves the documents of the configuration host and the asset host, and the four projects of the flag service. */
export const configurationRouter = ({ configuration, links }: BackendState) => {
  const builtIn = flags(() => links.certificate());
  const serveDocument = (context: Context) => {
    const path = context.req.path.replace(/^\/(?:mobile\/)?/, '');
    const all = { ...documents(new URL(context.req.url).origin), ...configuration.changedDocuments };
    const found = Object.hasOwn(all, path) ? all[path] : undefined;
    if (found === undefined) return context.notFound();
    return typeof found === 'string' ? context.text(found) : context.json(found);
  };
  return (
    new Hono()
      .get('/mobile/*', serveDocument)
      .get('/remote-static/*', serveDocument)
      // The flag client compares ETags. Without one, it takes every response for a change.
      .get('/configuration-files/*', etag(), (context) => {
        const project = projectOf[context.req.path.split('/').at(-2) ?? ''];
        if (!project) return context.notFound();
        const own = builtIn[project]();
        // A changed flag that is in none of the projects belongs to MOBILE.
        const changes = Object.entries(configuration.changedFlags).filter(
          ([name]) =>
            name in own || (project === 'MOBILE' && !projects.some((it) => it !== project && name in builtIn[it]())),
        );
        return context.json(projectFile(new URL(context.req.url).origin, { ...own, ...Object.fromEntries(changes) }));
      })
  );
};
