/*
 * Serves the lounge's folders and files: listing, showing, sharing, downloading, adding, renaming
 * and deleting. Reading rests on a door, a yes-or-no test built per request from the signed-in
 * user, the public view, a share or a link; `seen` turns a no into a 403. Lists run from `lists`
 * through `listItems` and `pageOf` to the show functions. Changes pass `allowed` or `choose` first
 * and then alter `school.lounge`, the state that these routes share, so a refused request leaves
 * the item it asks for unchanged.
 */
import { randomUUID } from 'node:crypto'
import type { AssetBody, FolderBody, VisibilityDetails } from '../../src/core/api/lounge.ts'
import type { User } from '../../src/core/api/users.ts'
import { personById, personInfo } from '../families.mts'
import { finds, pageOf, readList } from '../lists.mts'
import {
  assetById,
  filesIn,
  folderById,
  foldersIn,
  isFile,
  isSharedWith,
  isStaff,
  mayChange,
  parentOf,
  sees,
  showAsset,
  showFolder,
  wayTo,
} from '../lounge.mts'
import { pdf } from '../pdf.mts'
import { type Call, guarded, mayDo, open, Refusal, sendFile, userOf } from '../rest.mts'
import { school } from '../school.mts'
import type { StoredAsset, StoredFolder } from '../seeds/lounge.mts'
import { addressOf, downloadAddress } from '../storage.mts'
import { zip } from '../zip.mts'

type Stored = StoredFolder | StoredAsset
/** Whether an item is to be seen through the door by which somebody has come. */
type Door = (item: Stored) => boolean

/**
 * Asking `sees` with no user gives what somebody without an account may see.
 */
const isPublic: Door = item => sees(undefined, item)

/** A browser that opens an address by itself proves the session by its cookie. */
const askerOf = ({ token, cookie }: Call) => userOf(token) ?? userOf(cookie)

/** Hands on what may be seen, and nothing else. */
function seen<Item extends Stored>(item: Item, isOpen: Door) {
  if (!isOpen(item)) throw new Refusal(403, 'You are not allowed to see this.')
  // The same item comes back with its own type, so a lookup can be wrapped in this check and used
  // in one expression.
  return item
}

/**
 * The result keeps its fraction: 36 hours ago gives 1.5, so a filter of 1 day drops it and one of
 * 2 days keeps it. A time that can't be parsed gives NaN, which fails the comparison in
 * `listItems`.
 */
const daysSince = (time: string) => (Date.now() - Date.parse(time)) / (24 * 60 * 60 * 1000)

/** A folder is as new as the newest file in it. */
const newest = (item: Stored) =>
  isFile(item)
    ? item.created_at
    : [item, ...filesIn(item)]
        .map(({ created_at }) => created_at)
        .sort()
        .at(-1)!

/**
 * Whatever is neither picture nor video counts as a document: image/png gives image, while
 * application/pdf and audio/mpeg both give doc.
 */
function kindOf({ type }: StoredAsset) {
  const [kind] = type.split('/')
  return kind === 'image' || kind === 'video' ? kind : 'doc'
}

/** One page of what lies in a folder, or at the top of the lounge, as `top` finds it there. */
function listItems<Item extends Stored>(query: URLSearchParams, all: Item[], isOpen: Door, top: Door) {
  const list = readList(query)
  const { created, mime_type } = list.filter
  const folderId = query.get('folder_id')
  // Called for its refusal: a closed folder answers with 403 instead of an empty list.
  if (folderId) seen(folderById(folderId), isOpen)
  // With a folder id just its direct children count, otherwise what `top` accepts. Each item is
  // still tested with `isOpen`, since an open folder may hold closed ones. A wanted `mime_type`
  // leaves out folders altogether, as they have no kind.
  const found = all.filter(
    item =>
      (folderId ? item.parent_id === folderId : top(item)) &&
      isOpen(item) &&
      finds(list.search, item.name) &&
      (!created || daysSince(newest(item)) <= Number(created)) &&
      (!mime_type || (isFile(item) && kindOf(item) === mime_type)),
  )
  // Newest first, by the item's own date. `filter` has made a new array, so sorting it doesn't
  // reorder the stored list.
  found.sort((a, b) => b.created_at.localeCompare(a.created_at))
  return { found, list }
}

/** The two lists behind one door. */
function lists(paths: { folders: string; assets: string }, doorOf: (call: Call) => { isOpen: Door; top: Door }) {
  // The parameter `doorOf` hides the module's function of the same name here. It runs inside the
  // handler, so the door belongs to the present caller, and a door that needs a session refuses
  // before anything is read.
  open(`GET ${paths.folders}`, call => {
    const { isOpen, top } = doorOf(call)
    // `school.lounge` is read anew on each request, because deleting a folder replaces that object
    // and a kept reference would go stale.
    const { found, list } = listItems(call.query, school.lounge.folders, isOpen, top)
    // `pageOf` puts the rows under the name it is given, which is why that name is unpacked here.
    const { folders, meta } = pageOf('folders', found, list)
    return { folders: folders.map(showFolder), meta }
  })
  open(`GET ${paths.assets}`, call => {
    const { isOpen, top } = doorOf(call)
    const { found, list } = listItems(call.query, school.lounge.assets, isOpen, top)
    const { assets, meta } = pageOf('assets', found, list)
    return { assets: assets.map(showAsset), meta }
  })
}

/**
 * Looks at the token alone, unlike `askerOf`, which falls back on the cookie.
 */
function signedIn({ token }: Call) {
  const user = userOf(token)
  if (!user) throw new Refusal(401, 'You need to sign in before continuing.')
  return user
}

lists({ folders: '/folders', assets: '/assets' }, call => {
  const user = signedIn(call)
  return { isOpen: item => sees(user, item), top: ({ parent_id }) => parent_id === undefined }
})

lists({ folders: '/public/folders', assets: '/public/assets' }, () => ({
  isOpen: isPublic,
  // A public item in a closed folder has to appear at the top, since nobody could reach it by way
  // of its parent. If the parent is public too, the item is found by opening that folder instead.
  top(item) {
    const parent = parentOf(item)
    return !parent || !isPublic(parent)
  },
}))

lists({ folders: '/shares/folder_shared_with', assets: '/shares/asset_shared_with' }, call => {
  const user = signedIn(call)
  const isOpen = (item: Stored) => isSharedWith(user, item)
  // When a folder and a file in it are both shared, just the folder stands at the top; the file
  // appears once the folder's id is asked for.
  return { isOpen, top: item => !isSharedWith(user, parentOf(item)) }
})

/** The door that a link opens: to what its sender sees, but never to the papers of families. */
function linkedDoor(call: Call): Door {
  const id = call.query.get('provider_id')
  // Without a provider the door below stays closed to everything.
  const provider = id ? personById(id) : undefined
  return item => provider !== undefined && item.category !== 'documents' && sees(provider, item)
}

// Without a session a link opens a single file: that to one picture would else open its whole folder.
lists({ folders: '/shares/folders', assets: '/shares/assets' }, call => {
  // Called for its 401; the user isn't needed, because the door follows the link's sender and not
  // the reader.
  signedIn(call)
  // Nothing is at the top of a link, so a request without `folder_id` gets an empty list.
  return { isOpen: linkedDoor(call), top: () => false }
})
open('GET /shares/folder_show', call => {
  signedIn(call)
  return { folder: showFolder(seen(folderById(call.query.get('folder_id')), linkedDoor(call))) }
})

/** To what is fetched: one's own door, which is the public one for nobody, or that of a link. */
function doorOf(call: Call): Door {
  // The link's door is made once, and each item is then tried against it before the asker's own
  // view. With neither link nor session, what remains is the public view.
  const isOpen = linkedDoor(call)
  return item => isOpen(item) || sees(askerOf(call), item)
}

/**
 * An asset without a blob is shown without the `url` key, since spreading undefined adds nothing.
 */
const showContent = (asset: StoredAsset) => ({
  asset: showAsset(asset),
  ...(asset.blob && { url: addressOf(asset.blob) }),
})

open('GET /shares/asset_show', call => showContent(seen(assetById(call.query.get('asset_id')), linkedDoor(call))))
open('GET /public/:id/show_asset', ({ params }) => showContent(seen(assetById(params.id), isPublic)))
open('GET /public/:id/show_folder', ({ params }) => ({ folder: showFolder(seen(folderById(params.id), isPublic)) }))

/** The way down to a folder, from below the nearest one that stays closed. */
function ancestorsOf(id: string | undefined, isOpen: Door) {
  // The way runs from the top down to the folder itself. For closed, open, closed, open the last
  // closed index is 2, so the slice starts at 3 and gives just the folder. If nothing is closed,
  // -1 + 1 starts at 0 and the whole way is given.
  const way = wayTo(seen(folderById(id), isOpen))
  return {
    ancestors: way.slice(way.findLastIndex(item => !isOpen(item)) + 1).map(({ ref_id: _id, name }) => ({ _id, name })),
  }
}

open('GET /public/:id/ancestors', ({ params }) => ancestorsOf(params.id, isPublic))
guarded('GET /folders/:id/ancestors', (call, user) => {
  // The mere presence of `provider_id` decides: the link's door then replaces the user's own view
  // and isn't added to it.
  const isOpen: Door = call.query.has('provider_id') ? linkedDoor(call) : item => sees(user, item)
  return ancestorsOf(call.params.id, isOpen)
})

/** Whom a list of ids stands for, or everybody who sees the item. Families aren't told each other's names. */
function visibilityOf({ query }: Call, user: User, item?: Stored): VisibilityDetails {
  // Ids that are given win over the item. Without ids and without an item nobody is a viewer, and
  // both parts of the answer are empty.
  const ids: string[] = JSON.parse(query.get('user_ids') ?? '[]')
  const viewers = school.people.filter(person =>
    ids.length > 0 ? ids.includes(person._id) : item !== undefined && sees(person, item),
  )
  const users: VisibilityDetails['users'] = {}
  // Staff see everybody's name, others just those of staff. People are grouped under the name of
  // their role.
  for (const person of viewers.filter(person => isStaff(user) || isStaff(person))) {
    const { name } = person.role
    users[name] = [...(users[name] ?? []), personInfo(person)]
  }
  // Roles come from all viewers, before names are held back, so a parent can still read that other
  // parents see the item.
  const roles = [...new Set(viewers.map(({ role }) => role.name))]
  // A role such as some_role is written as Some role.
  return { roles: roles.map(role => role[0]!.toUpperCase() + role.slice(1).replace('_', ' ')).join(', '), users }
}

guarded('GET /folders/visibility_details', (call, user) => {
  if (!isStaff(user)) throw new Refusal(403, 'Only the school’s staff can choose who sees something.')
  return visibilityOf(call, user)
})
guarded('GET /folders/:id/visibility_details', (call, user) => {
  const { folders, assets } = school.lounge
  // The id in the path may be that of a file as well as a folder, so both lists are searched.
  const item = [...folders, ...assets].find(({ ref_id }) => ref_id === call.params.id)
  if (!item) throw new Refusal(404, 'There is no such file or folder.')
  return visibilityOf(
    call,
    user,
    seen(item, item => sees(user, item)),
  )
})

guarded('GET /folders/:id', ({ params }, user) => ({
  folder: showFolder(seen(folderById(params.id), item => sees(user, item))),
}))

open('GET /assets/download_api', call => {
  const id = call.query.get('id')
  if (id) return { download_url: downloadAddress(seen(assetById(id), doorOf(call)).blob) }
  signedIn(call)
  return { download_url: downloadAddress(call.query.get('blob_name')) }
})

guarded('GET /assets/:id', ({ params }, user) => showContent(seen(assetById(params.id), item => sees(user, item))))

/**
 * No blob, an unknown blob and a file whose content is missing all end in the same 404.
 */
async function contentOf(blob: string | undefined) {
  const file = blob === undefined ? undefined : school.files.get(blob)
  if (!file?.content) throw new Refusal(404, 'There is no such file.')
  return { type: file.type, content: await file.content.bytes() }
}

open(
  'GET /downloads/:id/asset',
  async call => {
    const { name, blob } = seen(assetById(call.params.id), doorOf(call))
    // The content is awaited before `sendFile` is called, so a missing file can still be answered
    // with a 404.
    sendFile(call.response, { name, ...(await contentOf(blob)) })
    return undefined
  },
  true,
)

open(
  'GET /assets/:id/download_contract',
  call => {
    const asset = seen(assetById(call.params.id), doorOf(call))
    // Relies on the asset lying in a folder, whose name goes into the contract; one at the top
    // would fail here.
    const { name } = parentOf(asset)!
    const content = pdf([asset.name, name, 'Both sides may end this contract with three months’ notice.'])
    sendFile(call.response, { name: `${asset.name}.pdf`, type: 'application/pdf', content })
    return undefined
  },
  true,
)

open('GET /downloads/:id/folder', async call => {
  const to = call.query.get('email') ?? ''
  if (!/^\S+@\S+\.\S+$/.test(to)) throw new Refusal(422, 'Where should the link go?')
  // The link to a whole folder is for those who have an account.
  const isOpen = userOf(call.token) ? doorOf(call) : isPublic
  const folder = seen(folderById(call.params.id), isOpen)
  // The door is tried again for each file, so closed ones inside an open folder stay out of the
  // archive, as do assets without a blob.
  const files = filesIn(folder).filter(asset => asset.blob && isOpen(asset))
  // Names in the archive are relative to the folder: for a way of Trips, May, a.jpg and the folder
  // Trips, the first part is cut off and May/a.jpg remains. One file without content makes the
  // whole request fail before anything is stored or mailed.
  const content = await Promise.all(
    files.map(async asset => ({
      name: [...wayTo(asset).slice(wayTo(folder).length)].map(({ name }) => name).join('/'),
      content: (await contentOf(asset.blob)).content,
    })),
  )
  const blob = `${randomUUID()}.zip`
  // Stored before the mail is written, so the address in it names a file that exists.
  school.files.set(blob, { name: `${folder.name}.zip`, type: 'application/zip', content: new Blob([zip(content)]) })
  school.mails.push({ to, subject: `Your folder “${folder.name}”`, text: downloadAddress(blob) })
  return { message: `We are sending the link to ${to}.` }
})

/** Whatever is done in the lounge needs both: to be on the list, and the right. */
function allowed<Item extends Stored>(
  user: User,
  deed: 'creators' | 'updaters' | 'destroyers',
  item: Item,
  right: string,
) {
  // Items at the top can't be renamed or deleted by anybody, yet new items may be put into a
  // folder there.
  const isRoot = deed !== 'creators' && item.parent_id === undefined
  if (isRoot || !sees(user, item) || !mayChange(user, deed, item) || !mayDo(user, right))
    throw new Refusal(403, 'You are not allowed to do this.')
  return item
}

function readName(name: unknown) {
  // A name of nothing but spaces is refused like a missing one.
  if (typeof name !== 'string' || !name.trim()) throw new Refusal(422, 'It needs a name.')
  return name.trim()
}

/** The staff who see an item say who else does. */
function choose(user: User, item: Stored, viewers: string[] | null | undefined) {
  if (!isStaff(user) || !sees(user, item)) throw new Refusal(403, 'Only the school’s staff can share this.')
  // No list and an empty list are stored alike. For a folder, the lists of the items inside are
  // emptied next, so whatever was chosen for them separately is lost.
  item.viewers = viewers ?? []
  // All that lies in a folder follows it.
  if (!isFile(item)) for (const inside of [...foldersIn(item).slice(1), ...filesIn(item)]) inside.viewers = []
}

/**
 * Children point to their parent by `ref_id`, not by `_id`. Category and group come from the
 * parent and not from the request, and `group_id` is left out when the parent has none.
 */
const added = (parent: StoredFolder, user: User) => ({
  _id: randomUUID(),
  ref_id: randomUUID(),
  category: parent.category,
  parent_id: parent.ref_id,
  ...(parent.group_id && { group_id: parent.group_id }),
  creator_id: user._id,
  created_at: new Date().toISOString(),
})

guarded('POST /folders', ({ body }, user) => {
  const { name, parent_folder_id, shared_with } = (body as Partial<FolderBody>)?.folder ?? {}
  const parent = allowed(user, 'creators', folderById(parent_folder_id), 'lounge.folder.create')
  // The right to create has been checked by now, so a caller without it gets a 403 before the name
  // is looked at. The folder is pushed after both checks.
  const folder: StoredFolder = { ...added(parent, user), name: readName(name), viewers: shared_with?.viewers ?? [] }
  school.lounge.folders.push(folder)
  return { folder: showFolder(folder) }
})

guarded('PUT /folders/:id', ({ params, body }, user) => {
  const folder = folderById(params.id)
  const { name, shared_with } = body?.folder ?? {}
  // `allowed` returns the stored folder itself, so the assignment renames it in place. A body
  // without a name skips this and may still change the viewers.
  if (name !== undefined) allowed(user, 'updaters', folder, 'lounge.folder.create').name = readName(name)
  if (shared_with) choose(user, folder, shared_with.viewers)
  return {}
})

guarded('DELETE /folders/:id', ({ params }, user) => {
  const folder = allowed(user, 'destroyers', folderById(params.id), 'lounge.folder.create')
  // `foldersIn` starts with the folder itself, so it needn't be added. The items are gathered
  // before the lists change, because the tree is read from those lists.
  const gone: Stored[] = [...foldersIn(folder), ...filesIn(folder)]
  const { folders, assets } = school.lounge
  school.lounge = {
    folders: folders.filter(item => !gone.includes(item)),
    assets: assets.filter(item => !gone.includes(item)),
  }
  return {}
})

guarded('POST /assets', ({ body }, user) => {
  // Fields arrive as form data under keys like assets[blob_name]. Any other kind of body gives
  // null.
  const read = (field: keyof AssetBody['assets']) => (body instanceof FormData ? body.get(`assets[${field}]`) : null)
  const parent = allowed(user, 'creators', folderById(read('folder_id')), 'lounge.asset.create')
  // The upload comes first: the blob must already lie in `school.files`, which also supplies name
  // and type. A missing field becomes the text null, which is looked up like any other name.
  const blob = String(read('blob_name'))
  const file = school.files.get(blob)
  if (!file?.content) throw new Refusal(422, 'The file hasn’t arrived.')
  const { name, type, content } = file
  // Thousands of bytes, rounded up: 1200 bytes give 2.
  const size = Math.ceil(content.size / 1000)
  const isPicture = type.startsWith('image/')
  // A picture serves as its own thumbnail, by the same blob.
  const asset = { ...added(parent, user), name, type, size, blob, viewers: [], ...(isPicture && { thumbnail: blob }) }
  school.lounge.assets.push(asset)
  return { asset: showAsset(asset) }
})

guarded('PUT /assets/:id', ({ params, body }, user) => {
  const asset = assetById(params.id)
  const { name, shared_with } = body?.assets ?? {}
  // Renaming has a right of its own, while deleting a file asks for the right to create one.
  if (name !== undefined) allowed(user, 'updaters', asset, 'lounge.asset.rename').name = readName(name)
  if (shared_with) choose(user, asset, shared_with.viewers)
  return {}
})

guarded('DELETE /assets/:id', ({ params }, user) => {
  const asset = allowed(user, 'destroyers', assetById(params.id), 'lounge.asset.create')
  // Compared by identity, so this needs the stored object that `assetById` found and not a copy.
  school.lounge.assets = school.lounge.assets.filter(other => other !== asset)
  return {}
})
