import type { FetchArgs } from '@reduxjs/toolkit/query/react'
import { useMemo } from 'react'
import type { UserRole } from '../enums/users'
import type { DownloadLink } from './attachments'
import { baseApi, patience, RestMethods } from './baseApi'
import { type PagedList, type readOnReturn, readWholeList } from './lists'
import { path } from './path'
import type { UserSummary } from './records'
import type { Ask } from './unanswered'

/**
 * Through which door the lounge is looked at: one's own ("private"), the one without an account ("public"), what the
 * sender of a link sees ("shares"), or what others have shared with oneself ("private_share", for lists only).
 */
export type LoungeMode = 'private' | 'public' | 'shares' | 'private_share'

/** Ids of people or of roles. A list may be missing. */
export type LoungeAccessList = Partial<Record<'viewers' | 'creators' | 'updaters' | 'destroyers', string[]>>

/** What folders and files have in common. */
export type LoungeEntity = {
  _id: string
  ref_id: string
  name: string
  /** A `FolderCategory`, or one that the app doesn't know. */
  category: string
  /** Who may do what with it; "public" among the viewers stands for everybody. */
  stakeholder?: LoungeAccessList
  /** The people whom staff have chosen to see it. */
  shared_with?: LoungeAccessList
  /** Absent from a root folder. This `_id`, and that of the room, is what lists call `ref_id`. */
  parent_folder?: { _id: string }
  /** The room that it belongs to. */
  group?: { _id: string }
}

export type LoungeFolder = LoungeEntity & {
  /** In kilobytes. */
  size?: number
}

export type LoungeAsset = LoungeEntity & {
  folder_id: string
  meta_data: {
    mime_type?: string
    /** In kilobytes. */
    size?: number | string
  }
  thumbnail?: { url: string }
  /** False for a paper that the school writes when it is fetched, such as a contract. */
  uploaded?: boolean
  creator?: { _id: string }
}

/** The way down to a folder, which is the last of it itself. Each `_id` is what lists call `ref_id`. */
export type FolderAncestor = { _id: string; name: string }

/** A folder, or the top of the lounge where `folder_id` is empty, through one of its doors. */
export type LoungeListQuery = {
  mode: LoungeMode
  folder_id: string
  query?: string
  /** Who has sent the link; on share links only. */
  provider_id?: string
  filter?: {
    /** Days back from today. */
    created?: '7' | '14' | '28' | null
    /** "doc" is all that is neither picture nor film. */
    mime_type?: 'image' | 'video' | 'doc'
    /** At the top of what others have shared, false leaves out what lies in a shared folder. */
    shared_parent?: boolean
  }
}

type Folders = PagedList<'folders', LoungeFolder>
type Assets = PagedList<'assets', LoungeAsset>

/** One record through the door by which its page was opened. */
type Opened = { mode?: LoungeMode; provider_id?: string }

/** A choice of people, as it is sent: nobody chooses who may change what. */
export type SharedWith = { viewers: string[] | null; creators: null; updaters: null; destroyers: null }
export const sharedWith = (viewers: string[] | null): SharedWith => ({
  viewers,
  creators: null,
  updaters: null,
  destroyers: null,
})

/** A file that lies in the storage, on its way into a folder. */
export type AssetBody = {
  assets: {
    category: string
    /** The file's name in the storage. */
    blob_name: string
    folder_id: string
    group_id: string | null
    user_id: string
    public: boolean
  }
}

export type AssetChange = {
  assets: { folder_id?: string; user_id?: string; name: string } | { shared_with: SharedWith }
}

export type FolderBody = {
  folder: {
    name: string
    parent_folder_id: string
    group_id: string | null
    category: string
    public: boolean
    shared_with: SharedWith
  }
}

export type FolderChange = { folder: { name: string; parent_folder_id?: string } | { shared_with: SharedWith } }

export type VisibilityDetails = {
  /** In words. */
  roles: string
  users: Partial<Record<UserRole, Pick<UserSummary, '_id' | 'name' | 'email' | 'avatar'>[]>>
}

const folderLists = {
  private: '/folders',
  private_share: '/shares/folder_shared_with',
  shares: '/shares/folders',
  public: '/public/folders',
}
const assetLists = {
  private: '/assets',
  private_share: '/shares/asset_shared_with',
  shares: '/shares/assets',
  public: '/public/assets',
}

const listParams = ({ folder_id, query = '', provider_id, filter }: LoungeListQuery) => ({
  folder_id,
  query,
  ...(provider_id !== undefined && { provider_id }),
  filter: { created: null, stage: null, ...filter },
  sort_by: { created_at: 'desc' },
})

/** Lists grow page by page, and are read again as far as they have grown. */
const growing = {
  initialPageParam: 1,
  getNextPageParam: ({ meta }: Folders | Assets) => meta.next ?? undefined,
}
type Growing = { queryArg: LoungeListQuery; pageParam: number }
const growingParams = ({ queryArg, pageParam }: Growing) => ({ ...listParams(queryArg), page: pageParam, per_page: 24 })

const ofProvider = ({ provider_id }: Opened) => (provider_id ? { provider_id } : undefined)

/** A form has no null: what is absent is left out. */
function toForm(name: string, record: object) {
  const form = new FormData()
  for (const [field, value] of Object.entries(record))
    if (value !== null && value !== undefined) form.append(`${name}[${field}]`, String(value))
  return form
}

/** Looks for a file that was sent into a folder: its address tells the name that the storage gave it. */
async function lookForAsset({ body }: FetchArgs, ask: Ask) {
  const read = (field: string) => String((body as FormData).getAll(`assets[${field}]`)[0])
  const params = growingParams({ queryArg: { mode: 'private', folder_id: read('folder_id') }, pageParam: 1 })
  const answer = (await ask({ url: assetLists.private, params })) as Assets | undefined
  // The newest come first; others may have added something meanwhile.
  for (const { ref_id } of answer?.assets.slice(0, 5) ?? []) {
    const opened = (await ask(path`/assets/${ref_id}`)) as { url?: string } | undefined
    if (opened?.url?.includes(read('blob_name'))) return true
  }
  return false
}

/** People tell the folders in one place apart by their names. */
async function lookForFolder({ body }: FetchArgs, ask: Ask) {
  const { name, parent_folder_id } = (body as FolderBody).folder
  const queryArg: LoungeListQuery = { mode: 'private', folder_id: parent_folder_id, query: name }
  const answer = await ask({ url: folderLists.private, params: growingParams({ queryArg, pageParam: 1 }) })
  return !!(answer as Folders | undefined)?.folders.some(folder => folder.name === name)
}

/** The shared folders and files of the school and its families. */
export const loungeApi = baseApi.injectEndpoints({
  endpoints: build => ({
    folder: build.query<LoungeFolder, Opened & { folderId: string }>({
      query: ({ folderId, mode, ...link }) => {
        if (mode === 'shares')
          return { url: '/shares/folder_show', params: { ...ofProvider(link), folder_id: folderId } }
        return mode === 'public' ? path`/public/${folderId}/show_folder` : path`/folders/${folderId}`
      },
      transformResponse: (answer: { folder: LoungeFolder }) => answer.folder,
      providesTags: ['LoungeFolder'],
    }),
    folderAncestors: build.query<FolderAncestor[], Opened & { folderId: string }>({
      query: ({ folderId, mode, ...link }) =>
        mode === 'public'
          ? path`/public/${folderId}/ancestors`
          : { url: path`/folders/${folderId}/ancestors`, params: ofProvider(link) },
      transformResponse: (answer: { ancestors: FolderAncestor[] }) => answer.ancestors,
      providesTags: ['LoungeFolder'],
    }),
    folders: build.infiniteQuery<Folders, LoungeListQuery, number>({
      infiniteQueryOptions: growing,
      query: page => ({ url: folderLists[page.queryArg.mode], params: growingParams(page) }),
      providesTags: ['LoungeFolder'],
    }),
    /** For tabs and chips: every folder of a place, however many there are. */
    allFolders: build.query<LoungeFolder[], LoungeListQuery>({
      queryFn: (list, _api, _options, read) =>
        readWholeList<LoungeFolder>(read, folderLists[list.mode], 'folders', listParams(list)),
      providesTags: ['LoungeFolder'],
    }),
    assets: build.infiniteQuery<Assets, LoungeListQuery, number>({
      infiniteQueryOptions: growing,
      query: page => ({ url: assetLists[page.queryArg.mode], params: growingParams(page) }),
      providesTags: ['LoungeAsset'],
    }),
    /** A file, with the address of its content. */
    asset: build.query<{ asset: LoungeAsset; url?: string }, Opened & { assetId: string }>({
      query: ({ assetId, mode, ...link }) => {
        if (mode === 'shares') return { url: '/shares/asset_show', params: { ...ofProvider(link), asset_id: assetId } }
        return mode === 'public' ? path`/public/${assetId}/show_asset` : path`/assets/${assetId}`
      },
    }),
    /** Makes nothing stale: many files come one after the other, and whoever sends them does so after the last. */
    createAsset: build.mutation<unknown, AssetBody>({
      query: ({ assets }) => ({
        url: '/assets',
        method: RestMethods.POST,
        body: toForm('assets', assets),
        timeout: patience,
      }),
      extraOptions: { unanswered: lookForAsset },
    }),
    updateAsset: build.mutation<unknown, { assetId: string; body: AssetChange }>({
      query: ({ assetId, body }) => ({ url: path`/assets/${assetId}`, method: RestMethods.PUT, body }),
      invalidatesTags: ['LoungeAsset'],
    }),
    deleteAsset: build.mutation<unknown, { assetId: string }>({
      query: ({ assetId }) => ({ url: path`/assets/${assetId}`, method: RestMethods.DELETE }),
      invalidatesTags: ['LoungeAsset'],
    }),
    createFolder: build.mutation<unknown, FolderBody>({
      query: body => ({ url: '/folders', method: RestMethods.POST, body }),
      extraOptions: { unanswered: lookForFolder },
      invalidatesTags: ['LoungeFolder'],
    }),
    updateFolder: build.mutation<unknown, { folderId: string; body: FolderChange }>({
      query: ({ folderId, body }) => ({ url: path`/folders/${folderId}`, method: RestMethods.PUT, body }),
      // Whoever sees a folder sees what lies in it.
      invalidatesTags: (_answer, _failure, { body }) =>
        'shared_with' in body.folder ? ['LoungeFolder', 'LoungeAsset'] : ['LoungeFolder'],
    }),
    deleteFolder: build.mutation<unknown, { folderId: string }>({
      query: ({ folderId }) => ({ url: path`/folders/${folderId}`, method: RestMethods.DELETE }),
      invalidatesTags: ['LoungeFolder'],
    }),
    shareLoungeEntity: build.mutation<unknown, object>({
      query: body => ({ url: '/shares', method: RestMethods.POST, body }),
    }),
    /** Where a file of the lounge can be fetched. */
    loungeDownload: build.query<DownloadLink, { id: string; provider_id?: string }>({
      query: ({ id, ...link }) => ({ url: '/assets/download_api', params: { id, ...ofProvider(link) } }),
    }),
    /** Where an attachment of any record can be fetched. */
    attachmentDownload: build.query<DownloadLink, { blob_name: string }>({
      query: params => ({ url: '/assets/download_api', params }),
    }),
    /** Has the school mail a link to all that lies in a folder; as a read it might be sent again by itself. */
    folderDownload: build.mutation<{ message: string }, { folderId: string; email: string; provider_id?: string }>({
      query: ({ folderId, email, ...link }) => ({
        url: path`/downloads/${folderId}/folder`,
        params: { ...ofProvider(link), email },
      }),
      extraOptions: { unanswered: 'fail' },
    }),
    /** Who sees a folder or file. Of one that is still to come, whom the chosen ids stand for. */
    assetVisibilityDetails: build.query<VisibilityDetails, { assetId?: string; params: { user_ids: string[] } }>({
      query: ({ assetId, params }) => ({
        url: assetId ? path`/folders/${assetId}/visibility_details` : '/folders/visibility_details',
        params,
      }),
    }),
  }),
})

export const {
  useFolderQuery,
  useFolderAncestorsQuery,
  useAllFoldersQuery,
  useAssetQuery,
  useCreateAssetMutation,
  useUpdateAssetMutation,
  useDeleteAssetMutation,
  useCreateFolderMutation,
  useUpdateFolderMutation,
  useDeleteFolderMutation,
  useLoungeDownloadQuery,
  useLazyLoungeDownloadQuery,
  useAttachmentDownloadQuery,
  useFolderDownloadMutation,
  useAssetVisibilityDetailsQuery,
} = loungeApi

type Options = { skip?: boolean } & Partial<typeof readOnReturn>

/** The folders of a place as far as they have been loaded; `fetchNextPage` loads more. */
export const useFoldersQuery = (list: LoungeListQuery, options?: Options) =>
  useJoined('folders', loungeApi.useFoldersInfiniteQuery(list, options))

/** The files of a place as far as they have been loaded; `fetchNextPage` loads more. */
export const useAssetsQuery = (list: LoungeListQuery, options?: Options) =>
  useJoined('assets', loungeApi.useAssetsInfiniteQuery(list, options))

type Pages<Name extends string, Item> = { pages: PagedList<Name, Item>[] }
type Grown<Name extends string, Item> = { data?: Pages<Name, Item>; isError: boolean }
type GrownRead<Name extends string, Item> = Grown<Name, Item> & {
  currentData?: Pages<Name, Item>
  fetchNextPage: () => PromiseLike<Grown<Name, Item>>
}

/** Hands out the pages of a list as one. */
function useJoined<Name extends string, Item extends LoungeEntity, Read extends GrownRead<Name, Item>>(
  name: Name,
  read: Read & GrownRead<Name, Item>,
) {
  const pages = read.data?.pages
  const data = useMemo(() => pages && joinPages(name, pages), [name, pages])
  async function fetchNextPage() {
    const answer = await read.fetchNextPage()
    // Who presses while the list is read again, as on return to the window, has only waited for that.
    const hasGrown = answer.data?.pages.length !== pages?.length
    if (!hasGrown && !answer.isError) await read.fetchNextPage()
  }
  return { ...read, data, currentData: read.currentData && data, fetchNextPage }
}

function joinPages<Name extends string, Item extends LoungeEntity>(name: Name, pages: PagedList<Name, Item>[]) {
  // What comes in meanwhile moves the others on, and the last of one page stands on the next one, too.
  const items = new Map(pages.flatMap(page => page[name]).map(item => [item.ref_id, item]))
  return { [name]: [...items.values()], meta: pages.at(-1)!.meta } as PagedList<Name, Item>
}
