import { baseApi, RestMethods } from './baseApi'
import { path } from './path'

export type PermissionAction = { _id: string; name: string; enabled: boolean }

export type PermissionSet = {
  permission_set_id: string
  permissions: { name: string; hidden?: boolean; actions: PermissionAction[] }[]
}

/** The actions that a role or one person may take. */
export const permissionsApi = baseApi.injectEndpoints({
  endpoints: build => ({
    permissions: build.query<PermissionSet, { permissionable_id: string }>({
      query: params => ({ url: '/permission_set/access_matrices', params }),
      transformResponse: (answer: { permission_set: PermissionSet }) => answer.permission_set,
      providesTags: ['Permission'],
    }),
    updatePermissions: build.mutation<unknown, PermissionSet>({
      query: ({ permission_set_id, permissions, ...set }) => ({
        url: path`/permission_set/${permission_set_id}`,
        method: RestMethods.PUT,
        body: {
          permission_set: {
            ...set,
            permissions_attributes: permissions.map(({ actions, ...permission }) => ({
              ...permission,
              actions_attributes: actions,
            })),
          },
        },
      }),
      invalidatesTags: ['Permission'],
    }),
  }),
})

export const { usePermissionsQuery, useUpdatePermissionsMutation } = permissionsApi
